namespace Qorvel;

/// <summary>
/// What somebody who carries a character in his own way needs of him: a rope, a wall, the water. All of it is the character's
/// again as soon as he is let go, for whatever reason. See <see cref="playerController.BeHeld"/>.
/// </summary>
public sealed record Grasp
{
    /// <summary>The ground, his weight and his steering rest; else he stands, falls and goes as ever.</summary>
    public bool Carries { get; init; } = true;
    /// <summary>He goes on as fast as he came; else he comes to rest at once.</summary>
    public bool KeepsSpeed { get; init; }
    /// <summary>His feet are heard.</summary>
    public bool HasSteps { get; init; }
    /// <summary>His body keeps the way in which it is turned, and only his eyes follow the player's hand.</summary>
    public bool Faces { get; init; } = true;
    /// <summary>He may be turned to another ground meanwhile; else he is let go.</summary>
    public bool TurnsGravity { get; init; }
    /// <summary>Whatever else wants to carry him has him at once: a rope that he meets, water into which he falls.</summary>
    public bool GivesWay { get; init; }
    /// <summary>He goes through things: over an edge, into a hole.</summary>
    public bool PassesThrough { get; init; }

    /// <summary>Seconds in which he stands upright again afterwards, if he hung aslant.</summary>
    public float RightsHim { get; init; } = .3f;

    /// <summary>What he hangs on. It takes him along wherever it goes, and when it is gone he falls.</summary>
    public Transform On { get; init; }

    /// <summary>Chooses his movement: "Action ID" and "External Behavior Active" of the animator; 0 for none.</summary>
    public int Movement { get; init; }
    /// <summary>Chooses how he is in the air, for who isn't held by a movement of his own: "Air ID"; below 0 for the usual ways.</summary>
    public int Air { get; init; } = -1;
    /// <summary>In third person; none when empty.</summary>
    public string CameraState { get; init; } = "";

    /// <summary>Which keys mean something meanwhile.</summary>
    public While Meanwhile { get; init; } = While.Climbing;

    // what his keys do besides leading him; the one that lets go needs no answer
    public Action Leap { get; init; }
    public Action PullUp { get; init; }
    public Action HangFreely { get; init; }

    // for who soars: true while the key is held
    public Action<bool> Rise { get; init; }
    public Action<bool> Sink { get; init; }
    public Action<bool> Hurry { get; init; }
    public Action<bool> Brake { get; init; }
}
