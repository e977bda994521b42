namespace Qorvel;

/// <summary>Has its character walk onto whatever lies before him, up walls and round edges, and brings him back to where he began.</summary>
/// <remarks>His <see cref="gravitySystem"/> does the turning. Wherever nothing is below him any more, he falls as he did before.</remarks>
public abstract class walksAnywhere : Behaviour
{
    /// <summary>Where there is nothing below him, down is where it was at first.</summary>
    public bool rotateToOriginalNormalOnAirEnabled = true;
    /// <summary>And where it ends, too; else he goes on standing there.</summary>
    public bool stopGravityAdherenceWhenStopRun = true;
    /// <summary>Not onto what can move.</summary>
    public bool avoidRigidbodiesOnRaycastEnabled;
    /// <summary>Only onto these.</summary>
    public int layer;
    public bool showDebugPrint;

    public playerController mainPlayerController;
    public gravitySystem mainGravitySystem;

    /// <summary>Turns a second, back; and seconds after which he walks onto things again.</summary>
    const float TurnsBack = 2, Waits = 1;

    Vector3? originalNormal;
    gravitySystem.Holds holds;
    float goesOnAt;

    protected abstract bool IsActive { get; }
    /// <summary>How fast he turns to what he walks onto, how far ahead that may be, and whether he gets round edges.</summary>
    protected abstract (float Speed, float Ahead, bool RoundEdges) Steps { get; }
    /// <summary>Metres below him that still count as his ground.</summary>
    protected abstract float GroundWithin { get; }

    Vector3 Home => originalNormal ?? mainGravitySystem.getRegularGravity();

    // he doesn't stay on a ceiling without it
    protected override void OnDisable() => LetGo();

    protected void Remember() => originalNormal = mainGravitySystem.getCurrentRotatingNormal();

    /// <summary>Something else moves him: wings, a rope, a car.</summary>
    protected bool IsCarried =>
        mainPlayerController is not { externalControlBehaviorForAirTypeActive: false, driving: false, canRagdollMove: true, IsOnHisFeet: true };

    /// <summary>In each physics step.</summary>
    protected void Adhere()
    {
        var (who, gravity) = (mainPlayerController, mainGravitySystem);
        if (who is null || gravity is null) return;

        bool turns = gravity.isCharacterRotatingToSurface();
        if (turns && goesOnAt > 0) goesOnAt = Time.Now + Waits;
        if (!IsActive || Time.Now < goesOnAt)
        {
            Loosen();
            return;
        }
        // he has something else that holds
        if (gravity.WalksAnywhere is { } other && other != holds) return;

        goesOnAt = 0;
        var (speed, ahead, roundEdges) = Steps;
        gravity.WalksAnywhere = holds ??= new(speed, ahead, roundEdges, avoidRigidbodiesOnRaycastEnabled, layer);
        if (!rotateToOriginalNormalOnAirEnabled || turns || who.playerOnGround || gravity.getCurrentNormal().Same(Home)) return;

        var up = who.playerTransform.Up;
        if (!Physics.Ray(who.playerTransform.Position + up, -up, GroundWithin, layer, triggers: false)) TurnBack();
    }

    /// <summary>He stands like everybody else again.</summary>
    protected void LetGo()
    {
        if (mainGravitySystem is not { } gravity || !Loosen()) return;

        goesOnAt = 0;
        if (stopGravityAdherenceWhenStopRun && !gravity.getCurrentNormal().Same(Home)) TurnBack();
        else gravity.changeColor(!gravity.isUsingRegularGravity());
    }

    bool Loosen()
    {
        if (holds is null || mainGravitySystem.WalksAnywhere != holds) return false;

        mainGravitySystem.WalksAnywhere = holds = null;
        return true;
    }

    void TurnBack()
    {
        Log.If(showDebugPrint, "nothing below, turning back");
        Loosen();
        mainGravitySystem.setCircumnavigateSurfaceState(false);
        mainGravitySystem.checkRotateToSurface(Home, TurnsBack);
        goesOnAt = Time.Now + Waits;
    }
}
