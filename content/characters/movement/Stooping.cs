namespace HollowHunt;

/// <summary>Has a tall body bow before doors and low ceilings, and anybody to what it looks into.</summary>
public class Stooping : Behaviour
{
    /// <summary>Whoever fits through this stays upright everywhere.</summary>
    public const float Door = 2.05f;

    /// <summary>Seconds that bowing takes, and for which it lasts beyond the door.</summary>
    const float Foresight = .4f, After = .2f;

    /// <summary>Metres below which a ceiling has the tall go slowly, and seconds after which they look up again.</summary>
    const float Low = 1.96f, LooksUp = .2f;

    public float height;
    /// <summary>Metres by which what it carries arrives before it.</summary>
    public float ahead;

    /// <summary>It can't stand upright here.</summary>
    [RunTime] public bool IsCramped;

    float nextLook, lowUntil, bowsTo = float.PositiveInfinity;

    /// <summary>Bows for one frame, though there is room.</summary>
    public void Bow(float to) => bowsTo = to;

    protected override void OnFrame()
    {
        if (Time.Now > nextLook)
        {
            nextLook = Time.Now + LooksUp;
            IsCramped = height > Door && Ceiling(Transform.Position) < Low;
        }
        // its face is being shown, where there was room for all of it
        if (!Transform.IsSeenClosely() || Get<Body>().IsKinematic) return;

        var way = Get<Body>().Velocity.WithY(0);
        var feet = Transform.Position;
        float low = height > Door ? MathF.Min(Ceiling(feet), Lintel(feet, way.Normalized, .5f + ahead + way.Length() * Foresight)) : height;
        low = MathF.Min(low, bowsTo);
        bowsTo = float.PositiveInfinity;
        var animator = Get<Animator>();
        if (low < height)
        {
            animator.Headroom = low;
            lowUntil = Time.Now + After;
        }
        else if (Time.Now > lowUntil) animator.Headroom = float.PositiveInfinity;
    }

    float Ceiling(Vector3 feet) =>
        Physics.Ray(feet + new Vector3(0, 1.2f, 0), Vector3.Up, out var hit, height - 1.2f, GameLayers.Ground, triggers: false) ? 1.2f + hit.Distance : height;

    /// <summary>How high the opening is in a wall that the head would hit.</summary>
    float Lintel(Vector3 feet, Vector3 ahead, float distance)
    {
        if (!Physics.Ray(feet + new Vector3(0, height - .1f, 0), ahead, out var wall, distance, GameLayers.Ground, triggers: false)) return height;
        // no opening at all: a wall that it runs along
        if (Physics.Ray(feet + new Vector3(0, 1.5f, 0), ahead, wall.Distance + .1f, GameLayers.Ground, triggers: false)) return height;

        return Ceiling(feet + ahead * (wall.Distance + .05f));
    }
}
