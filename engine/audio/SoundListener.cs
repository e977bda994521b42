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

    protected override void OnEnable() => all.Add(this);
    protected override void OnDisable() => all.Remove(this);

    protected override void OnFrame()
    {
        if (Echo > 0 && this == Current) Room.Look(Transform.Position, Walls);
    }
}
