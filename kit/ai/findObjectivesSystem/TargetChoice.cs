namespace Qorvel;

/// <summary>The choice among the enemies that were found: the nearest one.</summary>
public partial class findObjectivesSystem
{
    public class enemyInfo
    {
        public string Name = "";
        /// <summary>The character, or the vehicle of which a part was found.</summary>
        public SceneObject enemyGameObject;
        public Transform enemyTransform;
        public Transform placeToShoot;
        public healthManagement enemeyHealthManagement;
        public playerController enemyPlayerController;
        public float lastTimeEnemyVisible;
        public float characterRadius;
        public bool isCharacter, isVehicle, isOtherType;
        public List<SceneObject> vehicleParts = [];
    }

    /// <summary>Found and not lost since, in that order; the second list tells more of each.</summary>
    [RunTime] public List<SceneObject> enemies = [];
    [RunTime] public List<enemyInfo> enemyInfoList = [];

    [RunTime] public SceneObject targetToAttack;
    /// <summary>Where on it to look and aim.</summary>
    [RunTime] public Transform placeToShoot;
    [RunTime] public playerController currentPlayerController;
    [RunTime] public vehicleHUDManager currentVehicleToAttack;
    [RunTime] public bool targetIsCharacter, targetIsVehicle, targetIsOtherType;
    [RunTime] public bool searchingWeapon, searchingObject;

    public SceneObject getCurrentTargetToAttack() => targetToAttack;
    public void setSearchigWeaponState(bool state) => searchingWeapon = state;
    public bool isSearchingWeapon() => searchingWeapon;
    public void setSearchingObjectState(bool state) => searchingObject = state;
    public bool isSearchingObject() => searchingObject;
}
