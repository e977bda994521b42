namespace Qorvel;

/// <summary>
/// What a character looks like: the bare parts of its body, what it wears over them, its hair and other accessories,
/// and the shapes of face and build.
/// </summary>
/// <remarks>Sits on the character's model. A piece covers parts of the body, an accessory is chosen apart from the
/// pieces and stays chosen while one hides it.</remarks>
public partial class characterCustomizationManager : Behaviour
{
    public bool characterCustomizationEnabled = true;

    /// <summary>One element for each part of the bare body.</summary>
    public characterObjectTypeInfo mainCharacterBaseInfo = new();
    /// <summary>The pieces.</summary>
    public List<characterObjectTypeInfo> characterObjectTypeInfoList = [];
    public List<characterObjectTypeInfo> characterAccessoriesTypeInfoList = [];

    public bool useEventOnDurabilityAffectedEnabled;
    public List<durabilityPartInfo> durabilityPartInfoList = [];

    public Transform characterTransform;
    public Animator mainAnimator;
    public bool showDebugPrint;

    /// <summary>Names of what is worn, in the order in which it was put on.</summary>
    [RunTime] public List<string> currentPiecesList = [];
    /// <summary>Names of what is chosen, hidden ones too.</summary>
    [RunTime] public List<string> currentAccessoriesList = [];

    IEnumerable<characterObjectInfo> Pieces => characterObjectTypeInfoList.SelectMany(group => group.characterObjectInfoList);
    IEnumerable<characterObjectInfo> WornPieces => Pieces.Where(piece => currentPiecesList.Contains(piece.Name));
    IEnumerable<(characterObjectTypeInfo Group, characterObjectInfo Accessory)> Accessories =>
        characterAccessoriesTypeInfoList.SelectMany(group => group.characterObjectInfoList, (group, accessory) => (group, accessory));
    IEnumerable<(characterObjectTypeInfo Group, characterObjectInfo Accessory)> ChosenAccessories =>
        Accessories.Where(a => currentAccessoriesList.Contains(a.Accessory.Name));

    /// <summary>Only the first one counts.</summary>
    public void setCharacterTransform(Transform newTransform)
    {
        if (characterTransform != null || newTransform == null) return;

        characterTransform = newTransform;
        if (mainAnimator == null) mainAnimator = newTransform.SceneObject.Get<Animator>();
    }

    public List<string> getCurrentPiecesList() => currentPiecesList;
    public List<string> getCurrentAccessoriesList() => currentAccessoriesList;
    public bool checkIfObjectAlreadyOnCurrentPiecesList(string pieceName) => currentPiecesList.Contains(pieceName);
    public bool isObjectTypeOnCurrentPiecesList(string typeName) => WornPieces.Any(piece => piece.typeName == typeName);

    /// <summary>What is worn on a part of the body; "" for nothing.</summary>
    public string getArmorClothPieceByName(string categoryName) => WornPieces.FirstOrDefault(piece => piece.typeName == categoryName)?.Name ?? "";
    public List<string> getArmorClothPieceListByCategoryName(string categoryName) =>
        [.. WornPieces.Where(piece => piece.typeName == categoryName).Select(piece => piece.Name)];
    /// <summary>The part of the body that a piece is for, worn or not.</summary>
    public string getArmorClothCategoryByName(string objectName) => getcharacterObjectInfoByName(objectName)?.typeName ?? "";
    public characterObjectInfo getcharacterObjectInfoByName(string objectName) => Pieces.FirstOrDefault(piece => piece.Name == objectName);

    /// <summary>The armour on a part of the body was hit.</summary>
    public void checkEventOnDurabilityAffected(string bodyPartName)
    {
        if (!useEventOnDurabilityAffectedEnabled) return;

        Log.If(showDebugPrint, $"checking event on durability on body part {bodyPartName}");
        durabilityPartInfoList.Find(part => part.Name == bodyPartName)?.eventOnDurabilityAffectedEnabled.Call();
    }

    public class characterObjectTypeInfo
    {
        /// <summary>For whoever means the whole group.</summary>
        public string Name = "";
        /// <summary>Groups of one category exclude each other.</summary>
        public string categoryName = "";
        public List<characterObjectInfo> characterObjectInfoList = [];
    }

    /// <summary>A part of the body, a piece or an accessory.</summary>
    public class characterObjectInfo
    {
        /// <summary>That of the inventory's object, for a piece.</summary>
        public string Name = "";
        /// <summary>The part of the body that it is or covers.</summary>
        public string typeName = "";
        public SceneObject elementObject;
        /// <summary>The bare body shows below this piece.</summary>
        public bool ignoreDisableSameTypeName;
        /// <summary>Other accessories on the same part of the body are hidden while this is worn: all, or those of some categories.</summary>
        public bool disableAccesoriesSameTypeName;
        public bool useCustomAccessoryTypeListToDisable;
        public List<string> customAccessoryTypeListToDisable = [];
        /// <summary>Further parts of the body that this piece covers; for an accessory, all that it covers.</summary>
        public bool useExtraTypeNameList;
        public List<string> extraTypeNameList = [];

        /// <summary>Made from a template when it is first shown.</summary>
        public bool spawnElementObject;
        public string objectMountPointName = "";
        /// <summary>For a character without that mount point.</summary>
        public Bone humanBodyBone;
        public SceneObject objectToSpawn;
        public bool useCustomSpawnPositionRotation;
        public Vector3 customSpawnPosition, customSpawnRotation;
        [RunTime] public bool objectInstantiated;

        internal bool IsSeen => elementObject is { Active: true };
        internal bool Covers(string part) => !ignoreDisableSameTypeName && typeName == part || CoversBesides(part);
        internal bool CoversBesides(string part) => !ignoreDisableSameTypeName && useExtraTypeNameList && extraTypeNameList.Contains(part);
        internal bool Hides(string part, string accessories) =>
            typeName == part && disableAccesoriesSameTypeName
                && (!useCustomAccessoryTypeListToDisable || customAccessoryTypeListToDisable.Contains(accessories));
    }

    public class durabilityPartInfo
    {
        /// <summary>The part of the body.</summary>
        public string Name = "";
        public EventList eventOnDurabilityAffectedEnabled = new();
    }
}
