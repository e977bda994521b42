/*
 * Holds the hiding state of one character and hands the camera keys on to the place it hides in.
 * The place registers itself through setCurrentFixedHideSystem and then reports each change
 * through setPlayerHidingState. Hiding in a free zone is kept apart, with its own flag and its own
 * system.
 */
namespace Qorvel;

/// <summary>Knows where its character hides, and passes on what the player does there.</summary>
public class hideCharacterFixedPlaceSystemPlayerManagement : Behaviour
{
    public bool useEventsOnStateChange;
    public EventList evenOnStateEnabled = new(), eventOnStateDisabled = new();
    /// <summary>By default the object with this component.</summary>
    public SceneObject characterGameObject;

    /// <summary>In a locker or a place like it; or in grass, shadows and the like.</summary>
    [RunTime] public bool playerHiding, playerHidingOnFreeZone;
    [RunTime] public hideCharacterFixedPlaceSystem currentFixedHideSystem;
    [RunTime] public hideFromEnemiesSystem currentHideFromEnemiesSystem;

    /// <summary>
    /// currentFixedHideSystem stays set after leaving and can be set before hiding, so playerHiding
    /// has to decide. While this is null the key methods below do nothing.
    /// </summary>
    hideCharacterFixedPlaceSystem Place => playerHiding ? currentFixedHideSystem : null;

    public void setPlayerHidingState(bool state)
    {
        playerHiding = state;
        // The owner and the flags are the same on the way in and out, so that the claim made is
        // the one withdrawn.
        Get<playerController>()?.Claims.Set(this, While.Hidden | While.InReach, state);
        checkEventsOnStateChange(state);
    }

    public void checkEventsOnStateChange(bool state)
    {
        if (useEventsOnStateChange) (state ? evenOnStateEnabled : eventOnStateDisabled).Call();
    }

    public void setCurrentFixedHideSystem(hideCharacterFixedPlaceSystem place) => currentFixedHideSystem = place;
    public void setPlayerHidingOnFreeZoneState(bool state) => playerHidingOnFreeZone = state;
    public void setCurrentHideFromEnemiesSystem(hideFromEnemiesSystem zone) => currentHideFromEnemiesSystem = zone;

    public void removeCurrentHideFromEnemiesSystem()
    {
        // Outside a free zone, or with no zone set, nothing happens.
        if (playerHidingOnFreeZone) currentHideFromEnemiesSystem?.removeCharacterFromHiddenZone(characterGameObject ?? SceneObject);
    }

    public void hideInputResetCameraTransform() => Place?.inputResetCameraTransform();
    public void hideInputSetIncreaseZoomStateByButton(bool state) => Place?.inputSetIncreaseZoomStateByButton(state);
    public void hideInputSetDecreaseZoomStateByButton(bool state) => Place?.inputSetDecreaseZoomStateByButton(state);
    public void hideInputSetZoomValueByMouseWheel(bool state) => Place?.inputSetZoomValueByMouseWheel(state);
}
