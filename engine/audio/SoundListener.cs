namespace Engine;

/// <summary>The ears; the one enabled last hears.</summary>
public class SoundListener : Behaviour
{
    static readonly List<SoundListener> all = [];

    /// <summary>How loud a hall of this place rings against what is heard in it, and for how many seconds.</summary>
    /// <remarks>Smaller rooms ring for less, and open air doesn't.</remarks>
    public float Echo = .15f, EchoSeconds = 1.2f;

    /// <summary>How dull everything sounds, from 0 to 1, as it does under water.</summary>
    public float Dullness;

    /// <summary>Layers that muffle what is behind them.</summary>
    public int Walls = 1;

    internal readonly RoomAround Room = new();

    public static SoundListener Current => all.Count == 0 ? null : all[^1];

    /// <summary>How much one wall takes away, and how much several do; nearer together than this are the two sides of one.</summary>
    const float OneWall = .62f, MoreWalls = .82f, ThickestWall = 1;

    /// <summary>How dull it is what comes from a place, from 0 to 1.</summary>
    internal float Muffles(Vector3 place, float farthest)
    {
        var ear = Transform.Position;
        if (Vector3.Distance(place, ear) > farthest || !Physics.Line(place, ear, out var first, Walls, triggers: false)) return 0;

        return Physics.Line(ear, place, out var last, Walls, triggers: false) && Vector3.Distance(first.Point, last.Point) > ThickestWall
            ? MoreWalls : OneWall;
    }

    protected override void OnEnable() => all.Add(this);
    protected override void OnDisable() => all.Remove(this);

    protected override void OnFrame()
    {
        if (Echo > 0 && this == Current) Room.Look(Transform.Position, Walls);
    }
}
