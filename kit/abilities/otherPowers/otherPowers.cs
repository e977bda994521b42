/*
 * Lets a character fight with powers: it switches the mode on and off, reads the input and decides
 * when to fire, while a powerShooter that OnStart creates does the firing. OnFrame updates the
 * view, the energy and the muzzle each frame, but number keys, arm turning, bursts and raised
 * shots run only while the character isn't busy and powersModeActive is set. setPowersModeState
 * enters and leaves that mode, and death or paused input breaks off what is under way. The nested
 * settings classes hold the values that the shooter reads through its powers field.
 */
namespace Qorvel;

/// <summary>A character's powers: which it has, aims and uses, and the energy for them.</summary>
public partial class otherPowers : Behaviour
{
    public powersSettings settings = new();
    public aimSettings aimsettings = new();
    public shootSettings shootsettings = new();
    public bool usedByAI;
    /// <summary>Powers are what the character fights with.</summary>
    public bool powersModeActive;

    public playerController playerControllerManager;
    public playerCamera playerCameraManager;
    public headBob headBobManager;
    public playerInputManager playerInput;
    public IKSystem IKSystemManager;
    public upperBodyRotationSystem upperBodyRotationManager;
    public headTrack headTrackManager;
    public grabObjects grabObjectsManager;
    public playerWeaponsManager weaponsManager;
    public Collider playerCollider;
    public Camera mainCamera;
    public Transform mainCameraTransform;
    public SceneObject powersInfoPanel;

    public bool useEventsOnStateChange;
    public EventList evenOnStateEnabled = new(), eventOnStateDisabled = new();

    [RunTime] public bool actionActive, firstPersonActive;

    bool isDead, inputPaused;

    /// <summary>
    /// Without a controller the pattern fails, so a character that has none counts as unable to
    /// move.
    /// </summary>
    bool canMove => !isDead && playerControllerManager is { canMove: true };

    protected override void OnStart()
    {
        TellHands();
        firstPersonActive = playerCameraManager?.isFirstPersonActive() ?? false;
        foreach (var power in shootsettings.powersList)
        {
            // A power without a sound of its own keeps the clip that its audio element already
            // has.
            if (power.shootSoundEffect != null) power.shootAudioElement.clip = power.shootSoundEffect;
            if (power.impactSoundEffect != null) power.impactAudioElement.clip = power.impactSoundEffect;
        }
        // powers is set before the component is added, because nearly all of the shooter's
        // properties read through it.
        shooter = new() { powers = this, playerControllerGameObject = SceneObject, playerCameraGameObject = playerCameraManager?.SceneObject };
        SceneObject.Add(shooter);
        BeginEnergy();
        BeginSelection();
        setAimModeSide(true);
        aimingInFirstPerson = firstPersonActive;
    }

    /// <summary>
    /// OnFrame darkens the muzzle as frames pass, and a disabled component gets no more frames, so
    /// here it has to happen at once.
    /// </summary>
    protected override void OnDisable() => DarkenMuzzle(atOnce: true);

    protected override void OnFrame()
    {
        firstPersonActive = playerCameraManager?.isFirstPersonActive() ?? false;
        Regenerate();
        ShowEnergy();
        HideIcon();
        DarkenMuzzle();
        if (!usedByAI) ChooseBySwipe();
        if (!IsBusy)
        {
            if (!usedByAI && powersModeActive)
            {
                ChooseByNumberKey();
                checkAutoShootOnTag();
                TurnArms();
            }
            // These two steps are for AI characters, too. Each reads the mode again, so a step
            // that ends it keeps the next one from running.
            if (powersModeActive) GoOnWithBurst();
            if (powersModeActive) FireWhenRaised();
        }
        StopAimingAfterFiring();
    }

    /// <summary>
    /// A missing controller gives null, which differs from false and so counts as busy. HearsKeys
    /// relies on this: it stops at IsBusy before it would read closeCombatAttackInProcess from
    /// null.
    /// </summary>
    bool IsBusy => playerControllerManager?.playerIsBusy() != false;
    bool HearsKeys => !inputPaused && powersModeActive && !IsBusy && !playerControllerManager.closeCombatAttackInProcess;

    public void setPowersModeState(bool state)
    {
        // Only a change from on to off breaks off the attack and the aiming, and that happens
        // while powersModeActive is still true. The events further down are called even when the
        // state stays the same.
        if (powersModeActive && !state)
        {
            BreakOff();
            if (aimingInThirdPerson) deactivateAimMode();
            disableFreeFireModeState();
            disableFreeAimArmsState();
        }
        powersModeActive = state;
        TellHands();
        if (useEventsOnStateChange) (state ? evenOnStateEnabled : eventOnStateDisabled).Call();
        enableOrDisablePowersInfoPanel(state);
        if (firstPersonActive)
        {
            setUsingPowersState(state);
            enableOrDisablePowerCursor(state);
        }
    }

    void TellHands() => playerControllerManager?.Claims.Set(this, While.Power, powersModeActive);

    /// <summary>Others use the same energy, and show it as well. Whoever fights with powers always sees it.</summary>
    public void enableOrDisablePowersInfoPanel(bool state) => powersInfoPanel?.Active = state || powersModeActive;

    public bool isPowersModeActive() => powersModeActive;

    /// <summary>
    /// Dying ends the burst and, outside first person, the aiming. Coming back to life only clears
    /// isDead and starts nothing again.
    /// </summary>
    public void death(bool state)
    {
        isDead = state;
        if (!state) return;

        BreakOff();
        shootingBurst = false;
        if (!firstPersonActive) deactivateAimMode();
    }

    /// <summary>
    /// Pausing makes HearsKeys false, so whatever is under way is broken off here. Resuming only
    /// lets keys be heard again.
    /// </summary>
    public void setOtherPowersInputPausedState(bool state)
    {
        inputPaused = state;
        if (state) BreakOff();
    }

    public void setActionActiveState(bool state) => actionActive = state;
    public void setUsedByAIState(bool state) => usedByAI = state;
    public void setShootEnabledState(bool state) => settings.shootEnabled = state;
    public void setRunEnabledState(bool state) => playerControllerManager?.sprintEnabled = state;

    public class powersSettings
    {
        public bool aimModeEnabled = true, shootEnabled = true, changePowersEnabled = true;
        public SceneObject cursor, regularReticle, customReticle;
        public Image customReticleImage;
        public Slider powerBar;
        public Label powerBarText;
    }

    public class aimSettings
    {
        public SceneObject leftHand, rightHand;
        /// <summary>The one that fires.</summary>
        [RunTime] public SceneObject handActive;
    }

    public class shootSettings
    {
        public List<Powers> powersList = [];
        /// <summary>Powers that a key of their own can choose.</summary>
        public int powersSlotsAmount;
        public float powerAmount, maxPowerAmount;
        /// <summary>Where projectiles begin, and where that is in first person.</summary>
        public Transform shootZone, firstPersonShootPosition;
        public int targetToDamageLayer;
        public bool useCustomIgnoreTags;
        public List<string> customTagsToIgnoreList = [];
        public Image selectedPowerIcon, selectedPowerHud;
        /// <summary>Pixels.</summary>
        public float minSwipeDist = 20;
    }
}
