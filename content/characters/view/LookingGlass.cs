namespace HollowHunt;

/// <summary>Shows whoever stands before it, and the room behind him.</summary>
public sealed class LookingGlass : Behaviour
{
    /// <summary>Metres from which one still sees oneself in it, also from behind oneself, and from which nothing can be seen any more.</summary>
    const float Far = 12, Near = .12f;

    /// <summary>Metres from the middle of somebody to his eyes, at most.</summary>
    const float OwnEyes = .5f;

    /// <summary>Rows of its picture.</summary>
    const int Fine = 720;

    public Vector2 Size;

    Camera eye;
    Material picture;
    /// <summary>From afar one sees the bare metal behind it.</summary>
    SceneObject glass;
    List<playerController> people;
    readonly List<SceneObject> hidden = [];

    protected override void OnStart()
    {
        if (Drawing.Painter == null)
        {
            Enabled = false;
            return;
        }

        eye = new()
        {
            Target = new((int)(Fine * Size.X / Size.Y), Fine), TrueColors = true, Far = 60, Enabled = false, Order = -10,
            LayerMask = ~(1 << GameLayers.OnMap | 1 << GameLayers.Examined | GameLayers.OnlyFelt),
        };
        SceneObject.Add(new SceneObject("Eye") { eye });
        picture = new(Shader.Unlit) { Texture = eye.Target, Color = new(.9f, .95f, .95f) };
        var half = new Vector3(Size / 2, 0);
        Vector3 corner = new(half.X, -half.Y, 0);
        glass = new("Glass")
        {
            new MeshRenderer { Mesh = new MeshBuilder().Quad(-half, -corner, half, corner).Build("Glass"), Material = picture, CastsShadows = false }
        };
        SceneObject.Add(glass);
        people = Scenes.FindAll<playerController>().FindAll(static who => who.IsPlayed);
    }

    protected override void OnAfterFrame()
    {
        eye.Enabled = false;
        if (Camera.Main is not { } seer) return;

        // who looks in, seen from the glass: he is where Z is negative
        var from = Quaternion.Inverse(Transform.Rotation) * (seer.Transform.Position - Transform.Position);
        glass.Active = from.Length() < Far;
        if (from.Z > -Near || !glass.Active || !IsSeenBy(seer, out float share)) return;

        // he sees what somebody as far behind the glass would see through it
        eye.Transform.SetPose(Transform.Position + Transform.Rotation * new Vector3(from.X, from.Y, -from.Z),
            Quaternion.Look(-Transform.Forward, Transform.Up));
        float away = -from.Z, aspect = Size.X / Size.Y, high = MathF.Max(MathF.Abs(from.Y) + Size.Y / 2, (MathF.Abs(from.X) + Size.X / 2) / aspect),
            wide = high * aspect;
        eye.Near = away + .01f;
        eye.FieldOfView = 2 * MathF.Atan(high / away) * Maths.Degrees;
        eye.Viewport = new(0, 0, share, share);
        picture.TextureScale = new Vector2(-Size.X / wide / 2, Size.Y / high / 2) * share;
        picture.TextureOffset = new Vector2(.5f + (from.X + Size.X / 2) / wide / 2, .5f - (from.Y + Size.Y / 2) / high / 2) * share;
        // whoever looks out of his eyes may have no body meanwhile
        hidden.Clear();
        foreach (var who in people)
            if (who != null && who.getCharacterMeshGameObject() is { Active: false } skin
                && Vector3.Distance(who.Transform.Position, seer.Transform.Position.WithY(who.Transform.Position.Y)) < OwnEyes) hidden.Add(skin);
        if (hidden.Count == 0)
        {
            eye.Enabled = true;
            return;
        }
        foreach (var skin in hidden) skin.Active = true;
        eye.Draw();
        foreach (var skin in hidden) skin.Active = false;
    }

    /// <param name="share">As much of its picture as he can tell apart: from afar a small one does.</param>
    bool IsSeenBy(Camera seer, out float share)
    {
        Vector2 least = new(float.MaxValue), most = new(float.MinValue);
        bool isAhead = false;
        foreach (int x in (int[])[-1, 1])
            foreach (int y in (int[])[-1, 1])
            {
                var corner = seer.WorldToViewport(Transform.ToWorldPoint(new(Size.X / 2 * x, Size.Y / 2 * y, 0)));
                // beside or behind him: it may still reach into his view
                if (corner.Z < Near) corner = new(.5f, .5f, 0);
                else isAhead = true;
                (least, most) = (Vector2.Min(least, new(corner.X, corner.Y)), Vector2.Max(most, new(corner.X, corner.Y)));
            }
        share = ((most.Y - least.Y) * seer.Area.Height / Fine) switch { < .25f => .25f, < .5f => .5f, _ => 1 };
        return isAhead && least.X < 1 && least.Y < 1 && most.X > 0 && most.Y > 0;
    }
}

public static class LookingGlasses
{
    /// <summary>Its spot is the middle of the glass, with the wall ahead.</summary>
    public static Site LookingGlass(this Site at, float wide, float high)
    {
        at.Put(new("Looking glass") { new LookingGlass { Size = new(wide, high) } });
        return at;
    }
}
