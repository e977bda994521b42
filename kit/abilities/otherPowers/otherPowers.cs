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

    public void setPowersModeState(bool state) { }
    public bool isPowersModeActive() => powersModeActive;
    public void death(bool state) { }
    public void setActionActiveState(bool state) => actionActive = state;
    public void setOtherPowersInputPausedState(bool state) { }
    public void setUsedByAIState(bool state) => usedByAI = state;
    public void setShootEnabledState(bool state) => settings.shootEnabled = state;
    public void enableOrDisableIKOnPowersDuringAction(bool state) { }

    public class powersSettings
    {
        public bool aimModeEnabled, shootEnabled, changePowersEnabled;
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
