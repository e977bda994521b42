namespace HollowHunt;

/// <summary>The lamp in the player's hand: it shines on what the player looks at, a moment later.</summary>
/// <remarks>A second light stands for what the wall in its beam throws back into the room, in the wall's colour.</remarks>
public class Flashlight : Behaviour
{
    /// <summary>How fast the hand follows the eyes, in shares a second.</summary>
    const float Follows = 13;

    /// <summary>How fast the light from walls gets used to another wall.</summary>
    const float Settles = 9;

    /// <summary>Turned by the look; the lamp is held below and beside it.</summary>
    public Transform View;

    /// <summary>What the eyes turn by besides; the hand goes with them.</summary>
    public Transform Glance;

    public playerController Holder;

    readonly Light thrownBack = new() { Kind = LightKind.Spot, Angle = 178, InnerAngle = 1, Range = 7, Size = 1, Intensity = 0 };
    Light lamp;
    Quaternion held;
    float far = 5;

    public static Light Lamp => new()
    {
        // large for a lamp, so that a face close by isn't burnt out, while the end of a hall is still guessed at
        Kind = LightKind.Spot, Color = new(1, .95f, .85f), Intensity = 3.4f, Size = 3.4f, Range = 28, Angle = 96, InnerAngle = 3, Focus = .82f,
        CastsShadows = true, Haze = .0008f,
    };

    protected override void OnStart()
    {
        lamp = Get<Light>();
        lamp.Holder = Holder?.Transform;
        held = Look;
        SceneObject.Add(new SceneObject("Thrown back") { Layer = SceneObject.Layer, Parts = [thrownBack] });
    }

    protected override void OnAfterFrame()
    {
        held = Quaternion.Blend(held, Look, Maths.Approach(Follows, Time.FrameTime));
        thrownBack.Enabled = lamp.Enabled;
        if (!lamp.Enabled) return;

        var eyes = View.Position;
        bool meets = Physics.Ray(eyes, held.Forward, out var hit, lamp.Range, GameLayers.Ground, triggers: false);
        far = Maths.Lerp(far, MathF.Max(meets ? hit.Distance : lamp.Range, .25f), Maths.Approach(9, Time.FrameTime));
        // in the body's own room: a lamp in a wall would light what is behind it. Close to something it is held at the eyes, or it would only graze that
        float raised = Math.Clamp(1.6f - far * 1.8f, 0, 1);
        Transform.Position = eyes + Transform.Parent.ToWorldDirection(new(.17f - .16f * raised, -.28f + .25f * raised, .05f - .05f * raised));
        Transform.Rotation = Quaternion.Look(eyes + held.Forward * far - Transform.Position, held.Up);
        ThrowBack(meets, hit);
    }

    void ThrowBack(bool meets, Hit hit)
    {
        float settled = Maths.Approach(Settles, Time.FrameTime);
        if (!meets)
        {
            thrownBack.Intensity = Maths.Lerp(thrownBack.Intensity, 0, settled);
            return;
        }

        // the wider the spot on the wall, the softer and the fainter for each part of it
        var wall = Drawing.MaterialAt(hit.Point)?.Color ?? Grey;
        thrownBack.Color = Color.Lerp(thrownBack.Color, lamp.Color * wall, settled);
        thrownBack.Intensity = Maths.Lerp(thrownBack.Intensity, lamp.Intensity * Share / (1 + hit.Distance * .25f), settled);
        thrownBack.Size = .5f + hit.Distance * .3f;
        thrownBack.Transform.SetPose(hit.Point + hit.Normal * .05f, Quaternion.Look(hit.Normal));
    }

    const float Share = .3f;
    static readonly Color Grey = new(.5f, .5f, .5f);

    Quaternion Look => Glance == null ? View.Rotation : View.Rotation * Glance.LocalRotation;

    public void Toggle()
    {
        lamp.Enabled = !lamp.Enabled;
        Sounds.PlayAt(Gestures.Switch, Transform.Position);
    }
}
