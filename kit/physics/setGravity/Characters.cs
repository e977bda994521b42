/*
 * Gives characters the gravity of the zone. ChangeCharacter runs when one enters or leaves: it
 * sees to the strength of the pull first, then to the record of whose gravity he has, and after
 * that to surface checks, direction and center point. ChangeMode picks one way of changing, and
 * ChangeDirection has its turn only when no other way applies. Directions come from
 * getGravityDirection as the way things fall, so they are negated wherever a surface normal is
 * wanted.
 */
namespace Qorvel;

/// <summary>What the zone does to characters.</summary>
public partial class setGravity
{
    public bool setGravityMode = true;
    /// <summary>
    /// Zero gravity counts only without setRegularGravity, and disableZeroGravity is read only when
    /// the direction itself is about to change.
    /// </summary>
    public bool setZeroGravity, disableZeroGravity;
    /// <summary>Brings them onto the surface that lies ahead of a mark.</summary>
    public bool movePlayerToGravityPosition;
    public Transform raycastPositionToGetGravityPosition;
    public int layermaskToGetGravityPosition;
    public float teleportSpeed, rotationSpeed;

    /// <summary>Turns them where they are; otherwise they fly to the new ground, or stand on it at once.</summary>
    public bool changeGravityDirectionActive;
    public bool rotateToSurfaceSmoothly = true;
    /// <summary>
    /// Read only with changeGravityDirectionActive, while rotateToSurfaceSmoothly is read only
    /// without it.
    /// </summary>
    public bool preservePlayerVelocity = true;
    public bool useCenterPointOnCharacters;
    public bool setCustomGravityForceOnCharactersEnabled;

    /// <summary>
    /// In each pair the first says whether to touch the state at all, the second what it becomes.
    /// </summary>
    public bool setCircumnavigateSurfaceState, circumnavigateSurfaceState;
    public bool setCheckSurfaceInFrontState, checkSurfaceInFrontState;
    public bool setCheckSurfaceBelowLedgeState, checkSurfaceBelowLedgeState;

    /// <summary>Does nothing to whoever has his gravity from here already.</summary>
    public bool storeSetGravityManager = true;

    void ChangeCharacter(SceneObject character, bool isEnter)
    {
        // whoever gets up again in a zone comes into it then
        if (character.Get<playerComponentsManager>() is not { mainPlayerController: { driving: false } controller,
            mainGravitySystem: { dead: false } gravity } hub || gravity == null) return;

        // The force is settled before the check on the stored zone, so leaving can give it back
        // even where that check ends the method.
        if (!isEnter) GiveBackForce(controller);
        else if (setCustomGravityForce && setCustomGravityForceOnCharactersEnabled) controller.setGravityForceValue(false, ForceOnCharacters);
        if (storeSetGravityManager)
        {
            if (gravity.getCurrentSetGravityManager() == this) return;

            gravity.setCurrentSetGravityManager(isEnter ? this : null);
        }

        if (setCheckSurfaceInFrontState) gravity.setCheckSurfaceInFrontState(checkSurfaceInFrontState);
        if (setCheckSurfaceBelowLedgeState) gravity.setCheckSurfaceBelowLedgeState(checkSurfaceBelowLedgeState);
        if (setCircumnavigateSurfaceState) gravity.setCircumnavigateSurfaceState(circumnavigateSurfaceState);
        if (setGravityMode) ChangeMode(hub, gravity);

        // Without the option an older center point is cleared; with it, but without
        // useCenterPoint, the older one stays.
        if (!useCenterPointOnCharacters) gravity.setCurrentGravityCenterPoint(null);
        else if (useCenterPoint && centerPoint != null) gravity.setCurrentGravityCenterPoint(centerPoint);
    }

    void ChangeMode(playerComponentsManager hub, gravitySystem gravity)
    {
        // The first that applies wins: regular, zero, moving to a surface, then a change of
        // direction.
        if (setRegularGravity)
        {
            if (gravity.isZeroGravityModeOn()) gravity.setZeroGravityModeOnState(false);
            else gravity.deactivateGravityPower();
        }
        else if (setZeroGravity) gravity.setZeroGravityModeOnState(true);
        else if (movePlayerToGravityPosition)
        {
            // With no mark, or when the ray hits nothing, the character keeps the gravity he has.
            if (raycastPositionToGetGravityPosition is { } from
                && Physics.Ray(from.Position, from.Forward, out var surface, layers: layermaskToGetGravityPosition, triggers: false))
                gravity.teleportPlayer(surface.Point, teleportSpeed, surface.Normal, rotationSpeed);
        }
        else
        {
            if (disableZeroGravity) gravity.setZeroGravityModeOnStateWithOutRotation(false);
            ChangeDirection(hub, gravity);
        }
    }

    void ChangeDirection(playerComponentsManager hub, gravitySystem gravity)
    {
        var falls = getGravityDirection(gravity.Transform.Position);
        if (changeGravityDirectionActive)
        {
            // For a fall along (0, -1, 0) the normal is (0, 1, 0); whoever has that already isn't
            // turned, but still gets the parent.
            if (!gravity.getCurrentNormal().Same(-falls)) gravity.changeGravityDirectionDirectly(-falls, preservePlayerVelocity);
            if (setTargetParent && targetParent != null) gravity.addParent(targetParent);
            return;
        }

        hub.mainPlayerStatesManager?.checkPlayerStates(true, true, true, true, true, disableGravityPowerValue: false, true, true);
        // changeOnTrigger takes the way of falling, setNormal its opposite.
        if (rotateToSurfaceSmoothly) gravity.changeOnTrigger(falls, Transform.Right);
        else gravity.setNormal(-falls);
    }

    /// <summary>A character's own gravity is measured upwards.</summary>
    float ForceOnCharacters => -MathF.Abs(customGravityForce);

    /// <summary>Unless another zone has set another one since.</summary>
    void GiveBackForce(playerController character)
    {
        // The exact comparison relies on customGravityForce being what it was on entry; 9.8 and
        // -9.8 both give -9.8. Cross may pass null here.
        if (setCustomGravityForce && setCustomGravityForceOnCharactersEnabled && character != null && character.getGravityForce() == ForceOnCharacters)
            character.setOriginalGravityForceValue();
    }
}
