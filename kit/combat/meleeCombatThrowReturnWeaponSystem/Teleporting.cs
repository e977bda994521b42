/*
 * Brings the owner to the weapon he has thrown. activateTeleport picks the goal, hands the journey
 * to the player's teleport system and starts a routine that watches it frame by frame until the
 * player is close enough, that system stops or the time runs out. teleportPosition and
 * teleportDistanceOffset serve one journey: they are zeroed after use, and Throw zeroes them too.
 * At the end the routine can call the weapon back through inputThrowOrReturnObject.
 */
namespace Qorvel;

/// <summary>Its owner follows it.</summary>
public partial class meleeCombatThrowReturnWeaponSystem
{
    public bool teleportPlayerOnThrowEnabled = true;
    public bool grabMeleeWeaponOnTeleportPositionReached = true;
    public float teleportSpeed = 10, minDistanceToStopTeleport = 1;
    public float cameraFovOnTeleport = 70, cameraFovOnTeleportSpeed = 5;
    public bool teleportInstantlyToPosition;
    public bool useSmoothCameraFollowStateOnTeleport = true;
    public float smoothCameraFollowDuration = 3;
    public EventList eventOnStartTeleport = new(), eventOnEndTeleport = new();

    [RunTime] public bool teleportInProcess;
    /// <summary>Zero for where the weapon is.</summary>
    [RunTime] public Vector3 teleportPosition;
    [RunTime] public float teleportDistanceOffset;

    Routine teleportCoroutine;

    public void inputActivateTeleport()
    {
        if (MayUse && objectThrown && isAway && !returningThrownObject && teleportPlayerOnThrowEnabled && currentMeleeWeapon.teleportPlayerOnThrowEnabled)
            activateTeleport();
    }

    public void activateTeleport()
    {
        stopActivateTeleportCoroutine();
        if (mainPlayerTeleportSystem == null || currentGrabbedObjectTransform == null) return;

        if (surfaceDetecetedOnObjectThrown != null && surfaceDetecetedOnObjectThrown.Get<meleeAttackSurfaceInfo>() is { } surface)
        {
            if (surface.useOffsetTransformOnWeaponThrow && surface.offsetTransformOnWeaponThrow is { } place) teleportPosition = place.Position;
            if (surface.useOffsetDistanceOnWeaponThrow) teleportDistanceOffset = surface.offsetDistanceOnWeaponThrow;
        }
        // A place given by the surface wins over a position set beforehand; the weapon's own
        // position is used when neither gave one.
        if (teleportPosition.Same(Vector3.Zero)) teleportPosition = currentGrabbedObjectTransform.Position;
        mainPlayerTeleportSystem.teleportPlayer(Self, teleportPosition, false, true, cameraFovOnTeleport, cameraFovOnTeleportSpeed, teleportSpeed, true,
            teleportInstantlyToPosition, true,
            useSmoothCameraFollowStateOnTeleport, smoothCameraFollowDuration, teleportDistanceOffset, throwObjectsLayerToCheck, true);
        StartRoutine(ref teleportCoroutine, Teleport());
        teleportDistanceOffset = 0;
    }

    public void stopActivateTeleportCoroutine()
    {
        StopRoutine(ref teleportCoroutine);
        teleportInProcess = false;
    }

    IEnumerator<Wait> Teleport()
    {
        const float Stalls = .5f;

        eventOnStartTeleport.Call();
        // The goal is kept locally because the field is cleared at once, so that the next teleport
        // doesn't start from this one's goal.
        var goal = teleportPosition;
        (teleportInProcess, teleportPosition) = (true, Vector3.Zero);
        float latest = float.PositiveInfinity;
        for (bool there = false; !there;)
        {
            float distance = Vector3.Distance(Self.Position, goal);
            // Coming near starts a time limit, once. With a stop distance of 1, a player held up
            // at 1.5 is within 2, so the wait ends half a second later.
            if (latest == float.PositiveInfinity && distance < minDistanceToStopTeleport + 1) latest = Time.Now + Stalls;
            if (Time.Now > latest) Log.If(showDebugPrint, "too much time without moving");
            there = !mainPlayerTeleportSystem.teleportInProcess || distance < minDistanceToStopTeleport || Time.Now > latest;
            if (there) mainPlayerTeleportSystem.resumeIfTeleportActive();
            yield return Wait.Frame;
        }
        teleportInProcess = false;
        // Asked because the same input throws a weapon that is already back in the hand.
        if (grabMeleeWeaponOnTeleportPositionReached && objectThrown) inputThrowOrReturnObject();
        eventOnEndTeleport.Call();
    }
}
