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
    readonly bool mirrored;

    internal Place(Sculpture sculpture, Vector3 origin, Bone bone, bool mirrored)
    {
        this.sculpture = sculpture ?? (Sculpture)this;
        this.origin = origin;
        this.bone = bone;
        this.mirrored = mirrored;
    }

    /// <summary>True on the side whose shapes are mirrored; for what should not be the same on both.</summary>
    public bool IsRight => mirrored;

    /// <summary>At a bone's joint; on the right side, a left bone means the right one.</summary>
    public Place At(Bone bone) => new(sculpture, sculpture.Skeleton.Position(Own(bone)), Own(bone), mirrored);

    /// <summary>Does the work once for the left side and once, mirrored, for the right.</summary>
    public void BothSides(Action<Place> work)
    {
        work(this);
        work(new Place(sculpture, origin, bone, true));
    }

    /// <summary>Where a bone's joint lies, measured from here.</summary>
    public Vector3 Joint(Bone bone) => FromHere(sculpture.Skeleton.Position(Own(bone)));

    /// <summary>Where a bone ends, measured from here.</summary>
    public Vector3 Tip(Bone bone) => FromHere(sculpture.Skeleton.Tip(Own(bone)));

    public void Add(Clay clay, params ReadOnlySpan<Shape> shapes) => Do(Deed.Add, clay, shapes, Hold.Firm);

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
        foreach (var shape in shapes)
            sculpture.Strokes.Add(new(deed, (mirrored ? shape.Mirrored() : shape).Moved(origin), clay, bone, hold));
    }

    Vector3 FromHere(Vector3 point)
    {
        var way = point - origin;
        return mirrored ? way with { X = -way.X } : way;
    }

    Bone Own(Bone bone) => mirrored ? Skinning.OtherSide(bone) : bone;
}
