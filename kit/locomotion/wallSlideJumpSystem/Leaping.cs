namespace Qorvel;

/// <summary>Off the wall, with a turn to where he flies.</summary>
public partial class wallSlideJumpSystem
{
    /// <summary>Metres a second: Y up, Z ahead, so that below 0 it leads away from the wall.</summary>
    public Vector3 impulseOnJump, impulseOnJump2_5d = new(0, 15, -30);
    /// <summary>The most by which a push changes his speed to its own; added to it when 0.</summary>
    public float maxVelocityChangeSlide;
    /// <summary>Half turns, twice in a second.</summary>
    public float jumpRotationSpeedThirdPerson = 1, jumpRotationSpeedFirstPerson = .5f;
    public EventList eventOnLeap = new();

    /// <summary>Seconds for which nothing leads him back to the wall that he has just left.</summary>
    const float Flies = .34f, Flies2_5d = .2f;

    bool leapt;
    Routine turnsRound;

    public override void setJumpActiveForExternalForce() => setJumpActive(InSpace ? impulseOnJump : impulseOnJump2_5d);

    public void setJumpActive(Vector3 impulse)
    {
        if (!slideActive || leaves) return;

        var who = mainPlayerController;
        var ahead = playerTransform.Forward.OnPlane(Up).Normalized;
        setCheckIfDetectSlideActiveState(false);
        leapt = true;
        who.resetLastMoveInputOnJumpValue();
        who.externalForce(Up * impulse.Y + ahead * impulse.Z);
        who.setMoveInputPausedWithDuration(true, InSpace ? Flies : Flies2_5d);
        rotateCharacterOnJump();
        eventOnLeap.Call();
    }

    public void rotateCharacterOnJump()
    {
        if (mainPlayerController is not { } who) return;

        StartRoutine(ref turnsRound, who.TurnInAir(180, .5f / (FromWithin ? jumpRotationSpeedFirstPerson : jumpRotationSpeedThirdPerson)));
    }

    public void stopRotateCharacterOnJumpCoroutine() => StopRoutine(ref turnsRound);

    public void setSlideImpulseForce(Vector3 forceAmount) => Fling(forceAmount, maxVelocityChangeSlide);
}
