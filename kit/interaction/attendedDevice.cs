/*
 * Takes a character's controls, weapons, body, footsteps and camera away while he attends to a
 * device, and gives them back afterwards. setCurrentPlayer has to come first, since it caches the
 * parts that TakeCharacter and GiveCharacterBack work on. TakeCharacter notes what it finds, such
 * as carried weapons and a shown weapon cursor, and GiveCharacterBack restores from these notes,
 * so the two belong in pairs. While deviceEnabled is set, OnFrame checks the user and calls
 * Release once he is dead, inactive or too far away.
 */
namespace Qorvel;

/// <summary>A device that a character turns to: meanwhile he stands still, his weapon rests, and the player has the mouse.</summary>
public abstract class attendedDevice : Behaviour
{
    public bool smoothCameraMovement = true;
    /// <summary>Takes the same time from everywhere.</summary>
    public bool useFixedLerpMovement = true;
    /// <summary>Ways a second.</summary>
    public float fixedLerpMovementSpeed = 2;

    public bool setNewMouseCursorControllerSpeed;
    public float newMouseCursroControllerSpeed;

    public bool disablePlayerMeshGameObject = true;
    /// <summary>Hides the body also from those who look out of it.</summary>
    public bool ignoreFBAActiveIfDisablePlayerMesh;

    public bool keepWeaponsIfCarrying, drawWeaponsIfPreviouslyCarrying, keepOnlyIfPlayerIsOnFirstPerson, disableWeaponsDirectlyOnStart;

    public bool disableSecondaryPlayerHUD = true, disableAllPlayerHUD;

    [RunTime] public SceneObject currentPlayer;
    /// <summary>Somebody is at it.</summary>
    [RunTime] public bool deviceEnabled;

    protected playerComponentsManager character;
    protected playerController controller;
    protected playerCamera rig;
    protected menuPause pause;
    protected usingDevicesSystem finder;
    protected playerWeaponsManager weapons;
    protected bool firstPersonActive;

    /// <summary>What its user pressed the button at, if that isn't on this object.</summary>
    internal electronicDevice UsedThrough;

    bool carryingWeaponsPreviously, keepsBody, cursorWasShown;
    readonly List<Renderer> hidden = [];
    Tether tether;

    protected virtual bool FreesMouse => true;
    protected bool LooksOutOfBody => controller.isFullBodyAwarenessActive();
    /// <summary>
    /// Goes by the view noted in TakeCharacter, so that arrival and departure are judged alike even
    /// if the view has changed meanwhile.
    /// </summary>
    bool MindsWeapons => keepWeaponsIfCarrying && (firstPersonActive || !keepOnlyIfPlayerIsOnFirstPerson);

    protected override void OnFrame()
    {
        if (!deviceEnabled)
        {
            // Cleared while nobody is at it, so that each use measures anew: one who begins 1.5
            // metres away is let go beyond 3.5.
            tether = default;
            return;
        }

        var user = controller;
        if (user is { SceneObject.ActiveInScene: true, isDead: false } && !tether.Breaks(Transform, user.Transform)) return;

        Release();
    }

    protected override void OnDisable()
    {
        if (deviceEnabled) Release();
    }

    /// <summary>Begins or ends it.</summary>
    public abstract void moveCamera(bool state);

    public virtual void setCurrentPlayer(SceneObject player)
    {
        currentPlayer = player;
        // Null, or an object without this hub, changes only currentPlayer; the parts cached from
        // the last character stay.
        if (player?.Get<playerComponentsManager>() is not { } hub) return;

        character = hub;
        controller = hub.mainPlayerController;
        rig = hub.mainPlayerCamera;
        pause = hub.mainPauseManager;
        (finder, weapons) = (hub.mainUsingDevicesSystem, hub.mainPlayerWeaponsManager);
    }

    /// <summary>Its user is gone, and can't be given back anything.</summary>
    protected abstract void Abandon();

    /// <summary>Gives everything back at once.</summary>
    protected void Release()
    {
        bool smooth = smoothCameraMovement;
        smoothCameraMovement = false;
        (Get<electronicDevice>() ?? UsedThrough)?.cancelUseElectronicDevice();
        // The device may refuse to end its use, for instance by its stop condition or because free
        // interaction is on; the camera is then taken back here all the same.
        if (deviceEnabled) moveCamera(false);
        smoothCameraMovement = smooth;
        // it may have kept him from leaving
        if (finder != null) finder.setUseDeviceButtonEnabledState(true, this);
    }

    protected void TakeCharacter()
    {
        controller.setUsingDeviceState(true, this);
        weapons?.setUsingDeviceState(true);
        carryingWeaponsPreviously = weapons != null && weapons.isUsingWeapons();
        if (carryingWeaponsPreviously)
        {
            // Read before the calls below stop the shooting and the reload. ShowBody leaves a body
            // alone that was caught in either.
            keepsBody = weapons.isCharacterShooting() || weapons.reloadingWithAnimationActive;
            weapons.stopShootingFireWeaponIfActive();
            weapons.cancelReloadIfActive();
        }
        // MindsWeapons depends on it, so it is noted before that is asked.
        firstPersonActive = controller.isPlayerOnFirstPerson();
        if (MindsWeapons && carryingWeaponsPreviously)
        {
            if (disableWeaponsDirectlyOnStart) weapons.checkIfDisableCurrentWeapon();
            else weapons.checkIfKeepSingleOrDualWeapon();
        }
        // Can only be true with a weapons manager, so what this flag guards needs no null check;
        // the same goes for carryingWeaponsPreviously.
        cursorWasShown = weapons?.getGeneralWeaponCursorActiveSelfState() ?? false;
        if (cursorWasShown) weapons.enableOrDisableGeneralWeaponCursor(false);
        controller.changeScriptState(false, this);
        ShowBody(false);
        character.mainFootStepManager?.enableOrDisableFootStepsComponents(false);
        if (FreesMouse) pause?.showOrHideCursor(true, this);
        pause?.changeCameraState(false, this);
    }

    protected void GiveCharacterBack(float secondsWithoutSteps = 0)
    {
        controller.setUsingDeviceState(false, this);
        controller.changeScriptState(true, this);
        // Comes before keepsBody is cleared, so that a body which was never hidden is passed over
        // here too.
        ShowBody(true);
        keepsBody = false;
        weapons?.setUsingDeviceState(false);
        if (cursorWasShown) weapons.enableOrDisableGeneralWeaponCursor(true);
        if (MindsWeapons && drawWeaponsIfPreviouslyCarrying && carryingWeaponsPreviously) weapons.drawOrKeepWeaponInput();
        character.mainFootStepManager?.enableOrDisableFootStepsWithDelay(true, secondsWithoutSteps);
        if (FreesMouse) pause?.showOrHideCursor(false, this);
        pause?.changeCameraState(true, this);
    }

    protected virtual void ShowBody(bool state)
    {
        // Looking out of the body spares it only while ignoreFBAActiveIfDisablePlayerMesh is off;
        // the other two conditions spare it in either view.
        if (LooksOutOfBody && !ignoreFBAActiveIfDisablePlayerMesh || !disablePlayerMeshGameObject || keepsBody) return;

        // With the mesh below the gravity centre, switching that one object takes the mesh along,
        // and no renderers have to be noted.
        if (controller.getGravityCenter() is { } body && controller.getCharacterMeshGameObject()?.Transform.IsBelow(body) == true)
        {
            body.SceneObject.Active = state;
            return;
        }

        controller.setCharacterMeshGameObjectState(state);
        // nothing that he wears or carries hangs in the air meanwhile
        if (!state) hidden.AddRange(controller.SceneObject.GetAllBelow<Renderer>().Where(static part => part.Enabled));
        // The list holds only what was enabled when hidden. Of three renderers with one already
        // off, two are hidden and the same two come back, while the third stays off.
        foreach (var part in hidden) part.Enabled = state;
        if (state) hidden.Clear();
    }

    protected void ShowScreen(bool state)
    {
        // The whole HUD goes first: the secondary one is touched only if disableAllPlayerHUD is
        // off.
        if (disableAllPlayerHUD) pause?.enableOrDisablePlayerHUD(state);
        else if (disableSecondaryPlayerHUD) pause?.enableOrDisableSecondaryPlayerHUD(state);
    }

    protected void ShowPointer(bool state)
    {
        if (pause == null) return;

        pause.showOrHideMouseCursorController(state);
        if (setNewMouseCursorControllerSpeed && state) pause.setMouseCursorControllerSpeedOnGameValue(newMouseCursroControllerSpeed);
        else if (setNewMouseCursorControllerSpeed) pause.setOriginalMouseCursorControllerSpeedOnGameValue();
    }
}
