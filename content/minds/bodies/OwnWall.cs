namespace HollowHunt;

/// <summary>Whoever sees it last has the wall before him in which it stands, wherever that is.</summary>
sealed class OwnWall : Behaviour
{
    public Guise guise;
    public Seeping body;

    /// <summary>How far up it may look until what it lies on is a floor.</summary>
    const float Lies = .5f;

    /// <summary>Metres over the floor at which it looks what the wall is made of.</summary>
    const float High = 1.5f;

    /// <summary>Metres before and behind the face of the wall in which something has to be.</summary>
    const float Deep = .15f;

    readonly SceneObject wall = Soaked.Wall();

    protected override void OnStart()
    {
        SceneObject.Add(wall);
        wall.Active = false;
    }

    protected override void OnAfterFrame()
    {
        bool isShown = guise.IsShown && MathF.Abs(Transform.Forward.Y) < Lies;
        if (isShown && !wall.Active && Around() is { } material) wall.Get<MeshRenderer>().Material = material;
        wall.Active = isShown;
        if (guise.IsShown) Transform.SetLocalPose(body.Hangs, Quaternion.Identity);
    }

    /// <summary>What it came out of, while it still stood there.</summary>
    Material Around()
    {
        if (body.Wall is not var (place, normal) || Camera.Main is not { } eyes) return null;

        List<Renderer> things = [];
        var middle = place.WithY(guise.Transform.Position.Y + High);
        InBetween.Count(eyes, guise.Transform.Parent, [(middle + normal * Deep, middle - normal * Deep)], things: things);
        return things.FirstOrDefault()?.Material;
    }
}
