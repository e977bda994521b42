namespace Engine;

/// <summary>A body or a thing made of shapes that melt into each other; measured from the ground, in metres.</summary>
public class Sculpture(Skeleton skeleton = null) : Place(null, default, Bone.Hips, false)
{
    /// <summary>The bones that the shapes hang on; without them it is a thing that does not bend.</summary>
    public readonly Skeleton Skeleton = skeleton;

    /// <summary>The smallest and the largest cell of the surface.</summary>
    public float Finest = .004f, Coarsest = .016f;
    /// <summary>How far a flat triangle may stay from the round surface; decides how many corners there are.</summary>
    public float Deviation = .0003f;

    /// <summary>What gathers in hollows, and what shows where skin is stretched or an edge is worn; opacity says how strong.</summary>
    public Color Hollows, Ridges;

    internal readonly List<Stroke> Strokes = [];

    /// <summary>The mesh in several levels of detail, the finest first.</summary>
    public Mesh[] Build()
    {
        Field field = new([.. Strokes]);
        SurfaceNet net = new(field, Finest, Coarsest, Deviation);
        float least = MathF.Pow(Finest * 2, 3);
        var triangles = Mending.DropCrumbs(net.Corners, net.Triangles, least);
        var corners = Mending.SplitPinches(Mending.DropUnused(net.Corners, triangles), triangles);
        return [new Surface(this, field, corners, triangles).Finish()];
    }
}
