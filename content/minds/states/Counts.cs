namespace HollowHunt;

/// <summary>
/// Counts aloud, wherever it is. At the last number it knows where everybody is who isn't behind a shut door, and it comes at once, with all others who hunt.
/// </summary>
/// <remarks>Whoever else has all that it needs to find him comes in the same way.</remarks>
public sealed class Counts : MindState
{
    /// <summary>Seconds from one number to the next.</summary>
    const float Each = .8f;

    /// <summary>Seconds for which it goes to whom it has counted.</summary>
    const float Knows = 13;

    /// <summary>Metres within which its eyes lead it.</summary>
    const float Near = 4;

    /// <summary>How many times as fast as it runs it goes there.</summary>
    const float Hurries = 1.15f;

    /// <summary>Metres by which it may be wrong about that.</summary>
    const float Stale = 3;

    /// <summary>Numbers that she still says to whom she has before her.</summary>
    const int Last = 3;

    static readonly string[] numbers = ["one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten", "eleven", "twelve", "thirteen",
        "fourteen", "fifteen", "sixteen", "seventeen", "eighteen", "nineteen", "TWENTY"];

    /// <summary>Each is said a little higher, so that nobody has to count along.</summary>
    static readonly Sound[] spoken = [.. numbers.Select((number, i) => new Speech(178 * (1 + i * .035f), .12f, 1.1f).Of(number))];

    /// <summary>All beads are struck to one side, and a foot is stamped.</summary>
    public static readonly Sound Found = new("counted", () =>
    {
        var all = Knocks.Panel.Struck(420, 3, 1.2f);
        for (int bead = 0; bead < 14; bead++) all.With(Knocks.Board.Struck(2900 + 90 * bead, bead, 1.8f), .5f, .05f + .021f * bead);
        return all.With(Knocks.Panel.Struck(360, 5, 1), 1.2f, .45f).Loud(-15).Samples;
    });

    /// <summary>Metres at which somebody stands before a door without leaning on it.</summary>
    const float Before = 1.25f;

    static readonly Vector3 breast = new(0, 1.2f, 0);

    readonly NavPath way = new();
    Vector3 place;
    float next, knowsUntil;
    /// <summary>He was there when it came to the end; and it has been sent after him.</summary>
    bool hasHim, wasSent;

    /// <summary>The number that it has come to.</summary>
    public int Number { get; private set; }

    public override bool IsDue => Time.Now < knowsUntil && mind.IsSentOut && mind.Prey?.isCharacterVisibleToAI() == true
        && !(senses.isOnSpotted() && mind.Distance < Near);
    public override float Pace => mind.FastestPace * Hurries;

    public override void Notice()
    {
        if (Temper.Counts == 0) return;

        mind.Withholds = !hasHim;
        // he hears all of it
        if (mind.IsSentOut && !wasSent) Number = 0;
        wasSent = mind.IsSentOut;
        if (Time.Now < next) return;

        next = Time.Now + Each;
        // nobody is left to be counted
        if (mind.Player?.isPlayerDead() == true) return;

        // before his face she comes to the end, once he has heard her count
        bool faces = mind.Now is Teases && !mind.Mercy.IsDazed;
        Number = Math.Max(Number % Temper.Counts, faces ? Temper.Counts - Last : 0) + 1;
        mind.Announce(spoken[(Number - 1) % spoken.Length]);
        if (Number < Temper.Counts || !mind.IsSentOut || mind.Prey is not { } prey) return;

        mind.Withholds = !(hasHim = prey.isCharacterVisibleToAI() && !IsShutOff(prey.Transform.Position));
        if (!hasHim)
        {
            if (!prey.isCharacterVisibleToAI() || !mind.State<TriesDoors>().Come(prey.Transform.Position)) Overlook();
            return;
        }
        if (faces) mind.Provoke();
        Find();
    }

    /// <summary>He isn't among those whom she has counted, until she has counted again.</summary>
    public void Overlook()
    {
        mind.BelieveGone();
        mind.LoseTrack(Each * (Temper.Counts - Last));
    }

    /// <summary>He has come out, or she has opened it herself.</summary>
    public void Find()
    {
        hasHim = true;
        mind.Withholds = false;
        mind.FindAgain();
        // one hears them set off
        mind.Announce(Found, 1.2f);
        foreach (var hunter in Prompter.Hunters) hunter.State<Counts>().Know();
    }

    /// <summary>Wherever he goes, it comes there now.</summary>
    public void Know()
    {
        if (mind.Prey is not { } prey) return;

        place = prey.Transform.Position;
        knowsUntil = Time.Now + Knows;
    }

    /// <summary>A shut door lies between them; where somebody has no other way out, that is his own.</summary>
    public bool IsShutOff(Vector3 him) => !NavMesh.FindPath(Here, him, NavMesh.AllAreas, way) || LastDoor(way) != null;

    /// <summary>Of the shut ones on a way the nearest to its end, and the place before it from which somebody comes.</summary>
    public static (doorSystem Door, Vector3 Before)? LastDoor(NavPath way)
    {
        for (int i = way.Count - 1; i > 0; i--)
            if (DoorLeaf.ShutBetween(way[i] + breast, way[i - 1] + breast) is { } door)
            {
                var at = door.Transform.Position.WithY(way[i - 1].Y);
                return (door, at + (way[i - 1] - way[i]).WithY(0).Normalized * Before);
            }
        return null;
    }

    public override void Forget() => knowsUntil = 0;

    public override void Begin() => errand.GoTo(place);

    public override void End() => errand.LeaveToEyes();

    public override void GoOn()
    {
        var now = mind.Prey.Transform.Position;
        if (Vector3.Distance(now, place) < Stale && errand.Goal == place && errand.IsLedByIt) return;

        place = now;
        errand.GoTo(place);
    }
}
