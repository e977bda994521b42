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
    /// <summary>Stretched between the bones that hang on its own, as a sail is.</summary>
    Spans,
    /// <summary>Stretched all along the bone, as a carpet bends.</summary>
    Flows,
}

/// <summary>Where a sculptor works: shapes are measured from here and move with this bone. On the right side all is mirrored.</summary>
public class Place
{
    /// <summary>Where it lies on the ground plan, how it is turned or mirrored, and how long its unit is.</summary>
    readonly record struct Frame(Vector3 Origin, Vector3 Right, Vector3 Up, Vector3 Forward, float Unit = 1)
    {
        public Vector3 Out(Vector3 way) => (Right * way.X + Up * way.Y + Forward * way.Z) * Unit;
        public Vector3 In(Vector3 way) => new Vector3(Vector3.Dot(way, Right), Vector3.Dot(way, Up), Vector3.Dot(way, Forward)) / Unit;
    }

    readonly Sculpture sculpture;
    readonly Frame frame;
    readonly Bone bone;
    /// <summary>All that is made from here moves with the one bone.</summary>
    readonly bool stiff;
    /// <summary>How closely players look here; 0 leaves it to the bone.</summary>
    readonly float care;

    /// <summary>True on the side whose shapes are mirrored; for what should not be the same on both.</summary>
    public readonly bool IsRight;

    public Proportions Proportions => sculpture.Skeleton.Proportions;

    protected Place()
    {
        sculpture = (Sculpture)this;
        frame = new(default, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ);
    }

    Place(Place from, Frame frame, Bone bone, bool right, bool stiff, float care = 0)
    {
        sculpture = from.sculpture;
        this.frame = frame;
        this.bone = bone;
        IsRight = right;
        this.stiff = stiff;
        this.care = care;
    }

    Place With(Frame frame, bool stiff = false) => new(this, frame, bone, IsRight, this.stiff || stiff, care);

    /// <summary>At a bone's joint, in metres; on the right side, a left bone means the right one.</summary>
    public Place At(Bone bone) => AtNumber(Number(bone));
    public Place At(string bone) => AtNumber(Number(bone));

    /// <summary>Here, but moved by another bone.</summary>
    public Place On(Bone bone) => OnNumber(Number(bone));
    public Place On(string bone) => OnNumber(Number(bone));

    /// <summary>Here, but moved by another bone, however it is turned, and made no finer for that: for a part that has a life of its own.</summary>
    public Place Loose(Bone by) => new(this, frame, Number(by), IsRight, true, care > 0 ? care : 1);

    /// <summary>Here, but made as finely as a face.</summary>
    public Place Finely() => new(this, frame, bone, IsRight, stiff, 5);

    /// <summary>Here, with all measures counted in a unit of so many metres.</summary>
    public Place In(float unit) => With(frame with { Unit = unit });

    /// <summary>Moved by so much.</summary>
    public Place From(Vector3 here) => With(frame with { Origin = frame.Origin + frame.Out(here) });

    /// <summary>Turned in degrees; what is made there moves with the one bone.</summary>
    public Place Turned(float pitch = 0, float yaw = 0, float roll = 0)
    {
        var turn = Quaternion.Euler(pitch, yaw, roll);
        Vector3 Axis(Vector3 axis) => frame.Out(Vector3.Transform(axis, turn)) / frame.Unit;
        return With(frame with { Right = Axis(Vector3.UnitX), Up = Axis(Vector3.UnitY), Forward = Axis(Vector3.UnitZ) }, stiff: true);
    }

    /// <summary>Here, but with front and back exchanged.</summary>
    public Place Backwards() => With(frame with { Forward = -frame.Forward });

    /// <summary>Does the work once for the left side and once, mirrored, for the right.</summary>
    public void BothSides(Action<Place> work)
    {
        work(this);
        work(new Place(this, frame with { Right = -frame.Right }, sculpture.Skeleton?.OtherSide(bone) ?? bone, !IsRight, stiff, care));
    }

    /// <summary>Where a bone's joint lies, measured from here.</summary>
    public Vector3 Joint(Bone bone) => FromHere(sculpture.Skeleton.Position(Number(bone)));
    public Vector3 Joint(string bone) => FromHere(sculpture.Skeleton.Position(Number(bone)));

    /// <summary>Where a bone ends, measured from here.</summary>
    public Vector3 Tip(Bone bone) => FromHere(sculpture.Skeleton.Tip(Number(bone)));
    public Vector3 Tip(string bone) => FromHere(sculpture.Skeleton.Tip(Number(bone)));

    /// <summary>Shapes set together meet without melting, and melt as one into what is there.</summary>
    public void Add(Clay clay, params ReadOnlySpan<Shape> shapes) => Do(Deed.Add, clay, shapes, Hold.Firm);

    /// <summary>Where a finger coming from the front first touches what is there, measured from here.</summary>
    public Vector3 Front(float x, float y) => Touch(new(x, y, 0), Vector3.UnitZ);

    /// <summary>Where a finger that comes against this direction and aims at a point first touches what is there.</summary>
    public Vector3 Touch(Vector3 aim, Vector3 direction) =>
        FromHere(sculpture.Field.Touch(frame.Origin + frame.Out(aim), Vector3.Normalize(frame.Out(direction)), sculpture.Scale));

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
            var own = shape.Scaled(frame.Unit).In(frame.Origin, frame.Right, frame.Up, frame.Forward);
            sculpture.Strokes.Add(new(deed, own, clay.Scaled(frame.Unit), bone, hold, number, care > 0 ? care : CareFor(bone)));
        }
    }

    Vector3 FromHere(Vector3 point) => frame.In(point - frame.Origin);

    Place AtNumber(Bone own) => new(this, frame with { Origin = sculpture.Skeleton.Position(own), Unit = 1 }, own, IsRight, false, care);
    Place OnNumber(Bone own) => stiff ? this : new(this, frame, own, IsRight, false, care);

    /// <summary>The bone of this body; one that it lacks is the one here.</summary>
    Bone Number(Bone human) => sculpture.Skeleton?.Find(human) is { } own ? Own(own) : bone;
    Bone Number(string name) => Own(sculpture.Skeleton.Find(name) ?? throw new ArgumentException($"{sculpture.Skeleton.Name} has no bone {name}"));

    Bone Own(Bone own) => IsRight ? sculpture.Skeleton.OtherSide(own) : own;

    /// <summary>Faces are looked at closely: there the surface is as fine as if it were so many times more bent.</summary>
    float CareFor(Bone bone) => sculpture.Skeleton?.BoneName(bone) switch
    {
        "Left Eye" or "Right Eye" => 12,
        "Head" or "Jaw" => 5,
        _ => 1,
    };
}
