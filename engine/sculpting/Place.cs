namespace Engine;

/// <summary>How the bones move a shape.</summary>
public enum Hold
{
    /// <summary>With its own bone alone.</summary>
    Firm,
    /// <summary>Bends with the joints at both ends of its bone.</summary>
    Bends,
    /// <summary>Hangs from the hips and follows both legs, as cloth does.</summary>
    Drapes,
}

/// <summary>Where a sculptor works: shapes are measured from here and move with this bone. On the right side all is mirrored.</summary>
public class Place
{
    readonly Sculpture sculpture;
    readonly Vector3 origin;
    readonly Bone bone;
    readonly float scale;
    /// <summary>-1 along the axes that are mirrored.</summary>
    readonly Vector3 mirror;

    internal Place(Sculpture sculpture, Vector3 origin, Bone bone, float scale, Vector3 mirror)
    {
        this.sculpture = sculpture ?? (Sculpture)this;
        this.origin = origin;
        this.bone = bone;
        this.scale = scale;
        this.mirror = mirror;
    }

    /// <summary>True on the side whose shapes are mirrored; for what should not be the same on both.</summary>
    public bool IsRight => mirror.X < 0;

    public Proportions Proportions => sculpture.Skeleton.Proportions;

    /// <summary>At a bone's joint; on the right side, a left bone means the right one.</summary>
    public Place At(Bone bone) => new(sculpture, sculpture.Skeleton.Position(Own(bone)), Own(bone), 1, mirror);

    /// <summary>Here, with all measures counted in a unit of so many metres.</summary>
    public Place In(float unit) => new(sculpture, origin, bone, unit, mirror);

    /// <summary>Here, but moved by another bone.</summary>
    public Place On(Bone bone) => mirror.Y < 0 ? this : new(sculpture, origin, Own(bone), scale, mirror);

    /// <summary>Moved by so much.</summary>
    public Place From(Vector3 here) => new(sculpture, origin + here * mirror * scale, bone, scale, mirror);

    /// <summary>Here, but with front and back exchanged.</summary>
    public Place Backwards() => new(sculpture, origin, bone, scale, mirror * new Vector3(1, 1, -1));

    /// <summary>Here, but with above and below exchanged; all moves with the one bone.</summary>
    public Place UpsideDown() => new(sculpture, origin, bone, scale, mirror * new Vector3(1, -1, 1));

    /// <summary>Does the work once for the left side and once, mirrored, for the right.</summary>
    public void BothSides(Action<Place> work)
    {
        work(this);
        work(new Place(sculpture, origin, bone, scale, mirror * new Vector3(-1, 1, 1)));
    }

    /// <summary>Where a bone's joint lies, measured from here.</summary>
    public Vector3 Joint(Bone bone) => FromHere(sculpture.Skeleton.Position(Own(bone)));

    /// <summary>Where a bone ends, measured from here.</summary>
    public Vector3 Tip(Bone bone) => FromHere(sculpture.Skeleton.Tip(Own(bone)));

    /// <summary>Shapes set together meet without melting, and melt as one into what is there.</summary>
    public void Add(Clay clay, params ReadOnlySpan<Shape> shapes) => Do(Deed.Add, clay, shapes, Hold.Firm);

    /// <summary>Where a finger coming from the front first touches what is there, measured from here.</summary>
    public Vector3 Front(float x, float y) => Touch(new(x, y, 0), Vector3.UnitZ);

    /// <summary>Where a finger that comes against this direction and aims at a point first touches what is there.</summary>
    public Vector3 Touch(Vector3 aim, Vector3 direction) =>
        FromHere(sculpture.Field.Touch(origin + aim * mirror * scale, Vector3.Normalize(direction * mirror)));

    public void Add(Clay clay, Hold hold, params ReadOnlySpan<Shape> shapes) => Do(Deed.Add, clay, shapes, hold);

    /// <summary>Takes the shapes away from what is there; the clay's colour covers the cut as far as it is opaque.</summary>
    public void Carve(Clay clay, params ReadOnlySpan<Shape> shapes) => Do(Deed.Carve, clay, shapes, Hold.Firm);

    /// <summary>Colours what is there; relief makes the edge of the paint ragged.</summary>
    public void Paint(Clay clay, params ReadOnlySpan<Shape> shapes) => Do(Deed.Paint, clay, shapes, Hold.Firm);

    /// <summary>Gives the clay's relief to all that is there.</summary>
    public void Roughen(Clay clay, params ReadOnlySpan<Shape> shapes) => Do(Deed.Roughen, clay, shapes, Hold.Firm);

    /// <summary>Flesh along a bone, bending with its joints.</summary>
    public void Limb(Clay clay, Bone bone, float fromRadius, float toRadius, float across = 1, float deep = 1)
    {
        var place = At(bone);
        place.Add(clay, Hold.Bends, Shape.Limb(default, place.Tip(bone), fromRadius, toRadius).Wide(across, deep));
    }

    void Do(Deed deed, Clay clay, ReadOnlySpan<Shape> shapes, Hold hold)
    {
        int number = sculpture.Strokes.Count;
        foreach (var shape in shapes)
        {
            var own = shape.Scaled(scale).Mirrored(mirror).Moved(origin);
            sculpture.Strokes.Add(new(deed, own, clay.Scaled(scale), bone, hold, number));
        }
    }

    Vector3 FromHere(Vector3 point) => (point - origin) * mirror / scale;

    Bone Own(Bone bone) => IsRight ? Skinning.OtherSide(bone) : bone;
}
