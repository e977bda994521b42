namespace Qorvel;

/// <summary>What the fight is seen from.</summary>
public partial class turnBasedCombatSystem
{
    public string defaultCameraStateNameOnTurnBasedCombatActive = "Default Turn Based Combat Camera";
    public string defaultCameraStateNameOnReturnCameraToPlayer = "Return Camera To Player";
    public List<turnBasedCombatCameraInfo> turnBasedCombatCameraInfoList = [];

    [RunTime] public bool useCustomCameraState;
    [RunTime] public string customCameraState = "";
    /// <summary>Size of the larger team.</summary>
    [RunTime] public int minTeamAmountToCheck;
    [RunTime] public turnBasedCombatCameraInfo currentTurnBasedCombatCameraInfo;

    public void setCameraState(string cameraStateName) { }
    public void stopMovement() { }
    public void setMinTeamAmountToCheck(int newValue) => minTeamAmountToCheck = newValue;
    public void setUseCustomCameraState(bool state, string newCameraState) => (useCustomCameraState, customCameraState) = (state, newCameraState);

    public class turnBasedCombatCameraInfo
    {
        public string Name = "";
        public Transform cameraPosition;
        /// <summary>Serves teams up to this size that name no camera; 0 for none.</summary>
        public int minTeamAmountToCheck;
        public bool useFixedLerpMovement = true;
        public float fixedLerpMovementSpeed = 2;
        /// <summary>Metres a second.</summary>
        public float regularMovementSpeed = 2;
        public bool smoothCameraMovement = true;
        public bool setCameraBackToPlayer;
    }
}
