namespace Qorvel;

/// <summary>What two characters do together: an action for each of them, where they stand for it, and who may.</summary>
/// <remarks>It lies on an object that is put between the two; the spots of their actions hang on it.</remarks>
public class sharedActionContent : Behaviour
{
    public actionSystem firstCharacterActionSystem, secondCharacterActionSystem;

    /// <summary>Where it happens: at one of them, at the second if both are set; else where the object stands.</summary>
    public bool adjustPositionToFirstCharacter, adjustPositionToSecondCharacter;
    /// <summary>Looks from there to the other one.</summary>
    public bool alignMainSharedActionGameObjectToBothCharacters;

    /// <summary>Who is moved stands on his spot before anything begins; who isn't begins when the other is there.</summary>
    public bool matchPositionUsedOnAction;
    public bool adjustMatchPositionOnFirstCharacter, adjustMatchPositionOnSecondCharacter;

    public bool useProbabilityToUseAction;
    /// <summary>Of a hundred times.</summary>
    public float probabilityToUseAction;
    /// <summary>Of whoever asks for it.</summary>
    public bool checkCharacterStats;
    public List<sharedActionConditionStatInfo> sharedActionConditionStatInfoList = [];

    // what each has in his hands: a weapon of that name, or of one of the kinds that are set
    public bool checkWeaponsOnFirstCharacter, useMeleeWeaponOnFirstCharacter, useFireWeaponOnFirstCharacter;
    public bool checkWeaponNameOnFirstCharacter;
    public string weaponNameOnFirstCharacter = "";
    public bool checkWeaponsOnSecondCharacter, useMeleeWeaponOnSecondCharacter, useFireWeaponOnSecondCharacter;
    public bool checkWeaponNameOnSecondCharacter;
    public string weaponNameOnSecondCharacter = "";
    /// <summary>Another one in its place, for whoever holds something else.</summary>
    public bool useAlternativeSharedActionIfConditionsFailed;
    public string alternativeSharedActionName = "";

    public bool stopActionIfAnyCharacterIsDead = true;
    public bool stopActionIfFirstCharacterIsDead, stopActionIfSecondCharacterIsDead;

    /// <summary>Who plays it now, or has played it last.</summary>
    [RunTime] public SceneObject firstCharacter, secondCharacter;

    internal bool ChecksWeapons => checkWeaponsOnFirstCharacter || checkWeaponsOnSecondCharacter;

    internal bool SuitsWeapons(SceneObject first, SceneObject second) =>
        (!checkWeaponsOnFirstCharacter || Holds(first, checkWeaponNameOnFirstCharacter, weaponNameOnFirstCharacter,
            useMeleeWeaponOnFirstCharacter, useFireWeaponOnFirstCharacter))
        && (!checkWeaponsOnSecondCharacter || Holds(second, checkWeaponNameOnSecondCharacter, weaponNameOnSecondCharacter,
            useMeleeWeaponOnSecondCharacter, useFireWeaponOnSecondCharacter));

    static bool Holds(SceneObject who, bool byName, string name, bool melee, bool fire) =>
        byName ? Qorvel_Utils.isCharacterUsingMeleeWeapons(who, name) || Qorvel_Utils.isCharacterUsingFireWeapons(who, name)
        : !melee && !fire || melee && Qorvel_Utils.isCharacterUsingMeleeWeapons(who, "") || fire && Qorvel_Utils.isCharacterUsingFireWeapons(who, "");

    internal bool SuitsStats(playerStatsSystem stats) => sharedActionConditionStatInfoList.TrueForAll(condition => condition.Holds(stats));

    public class sharedActionConditionStatInfo
    {
        public string statName = "";
        /// <summary>A number; else something that is so or isn't.</summary>
        public bool statIsAmount;
        /// <summary>At least so much; else at most.</summary>
        public bool checkStatIsHigher;
        public float statAmount;
        public bool stateValue;

        internal bool Holds(playerStatsSystem stats)
        {
            if (stats == null) return false;
            if (!statIsAmount) return stats.getBoolStatValue(statName) == stateValue;

            float value = stats.getStatValue(statName);
            return checkStatIsHigher ? value >= statAmount : value <= statAmount;
        }
    }
}
