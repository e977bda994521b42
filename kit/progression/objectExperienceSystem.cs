/*
 * Hands a configurable bundle of rewards to one character. The other send methods choose a
 * receiver and pass it to sendExperienceToAttacker, which may replace it with the main player or a
 * vehicle's driver and needs a playerComponentsManager on it. The Give methods then run in turn,
 * followed by recipes, remote events and eventtOnReward. A reward whose switch is off is skipped
 * without stopping the others. rewardObtained is kept between calls and blocks a second reward
 * when giveRewardOnlyOnceEnabled is on.
 */
namespace Qorvel;

/// <summary>Rewards whoever defeats or uses its object.</summary>
public class objectExperienceSystem : Behaviour
{
    public bool giveRewardOnlyOnceEnabled;

    /// <summary>
    /// Used when no random range applies; a result of 0 gives no experience.
    /// </summary>
    public int experienceAmount;
    public bool useExperienceRandomRange;
    public Vector2 experienceRandomRange;
    /// <summary>The number is seen here, and not only told.</summary>
    public bool useTransformAsExpTextPosition = true;
    public Transform objectTransform;
    public string extraExperienceText = "";
    public bool getSkillPoints, useSkillPointsRandomRange;
    public Vector2 skillPointsRandomRange;
    public int skillPointsAmount;

    public int moneyAmount;
    public bool useMoneyRandomRange;
    public Vector2 moneyRandomRange;

    public bool giveInventoryObject;
    public string inventoryObjectName = "";
    public int inventoryObjectAmount;
    /// <summary>Only as many as he lacks.</summary>
    public bool onlyRefillCertainAmountOfInventoryObjectAmount;
    public bool giveInventoryObjectList;
    public List<inventoryElementInfo> inventoryElementInfoList = [];
    /// <summary>What a chest holds, in place of the list.</summary>
    public bool getInventoryObjectsFromInventoryBank;
    public inventoryBankSystem mainInventoryBankSystem;
    public bool giveRandomSingleObjectFromList;
    /// <summary>They fall to the ground here: all of them, or those for which he has no room.</summary>
    public bool spawnAllInventoryObjects;
    public bool spawnObjectIfNotEnoughSpaceOnInventory = true;
    public Transform positionToInstantiateInventoryObjectPickup;
    public float maxRadiusToInstantiate, forceAmount, forceRadius;
    public ForceMode inventoryObjectForceMode;

    public bool refillStamina, refillFullStamina;
    public float staminaAmountToRefill;
    public bool increaseInventorySlotsAmount;
    public int extraInventorySlotsAmount;
    public bool increaseInventoryWeightLimit;
    public float extraWeightLimit;

    public bool increaseStatsValues;
    public List<statInfo> statInfoList = [];

    /// <summary>
    /// getSkill is the switch for both; getSkillList only chooses the list of names over the single
    /// name.
    /// </summary>
    public bool getSkill, getSkillList;
    public string skillToGetName = "";
    public List<string> skillToGetNameList = [];
    /// <summary>Names what he got in place of "-SKILLNAME-".</summary>
    public bool showMessageOnGetSkill;
    public string messageOnGetSkill = "";

    /// <summary>
    /// Works like the skills: without getAbility the list isn't given either.
    /// </summary>
    public bool getAbility, getAbilityList;
    public string abilityToGetName = "";
    public List<string> abilityToGetNameList = [];
    /// <summary>Names what he got in place of "-ABILITYNAME-".</summary>
    public bool showMessageOnGetAbility;
    public string messageOnGetAbility = "";

    public bool getCraftingRecipes;
    public List<string> craftingRecipesList = [];

    /// <summary>Always this one, whoever earned it.</summary>
    public bool setPlayerManually;
    public SceneObject playerToConfigure;
    public bool sendAlwaysToMainPlayer;
    public bool searchPlayerByTagIfNotAssigned = true;

    public bool useRemoteEvents;
    public List<string> removeEventNameList = [];
    public bool useEventOnReward;
    public EventList eventtOnReward = new();

    /// <summary>
    /// Set on each successful reward, but only read when giveRewardOnlyOnceEnabled is on.
    /// </summary>
    [RunTime] public bool rewardObtained;

    /// <summary>
    /// With setPlayerManually the argument is ignored, even if playerToConfigure is null.
    /// </summary>
    public void sendExperienceToPlayer(SceneObject player) => sendExperienceToAttacker(setPlayerManually ? playerToConfigure : player);

    public void sendExperienceToPlayerManually()
    {
        if (setPlayerManually) sendExperienceToAttacker(playerToConfigure);
    }

    public void sendExperienceToAttacker(SceneObject attacker)
    {
        if (giveRewardOnlyOnceEnabled && rewardObtained) return;

        // The main player steps in if he is always wanted, or if a manually set player is missing
        // and the search is allowed. A null attacker without setPlayerManually stays null and ends
        // the call below.
        if (sendAlwaysToMainPlayer || attacker == null && setPlayerManually && searchPlayerByTagIfNotAssigned) attacker = Qorvel_Utils.findMainPlayerOnScene();
        // The driver earns the reward in place of the vehicle. If there is none to be had, the
        // null check on the next line ends the call.
        if (attacker != null && applyDamage.isVehicle(attacker)) attacker = applyDamage.getVehicleDriver(attacker);
        if (attacker == null || attacker.Get<playerComponentsManager>() is not { } hub) return;

        // Set only once a valid receiver is known, so a call that found nobody doesn't use up a
        // reward that is given once.
        rewardObtained = true;
        GiveExperience(hub);
        GiveThings(attacker);
        GiveStrength(attacker, hub);
        GiveSkills(hub);
        if (getCraftingRecipes) Qorvel_Utils.addNewBlueprintsUnlockedList(attacker, craftingRecipesList);
        if (useRemoteEvents)
            foreach (string name in removeEventNameList) hub.mainRemoteEventSystem?.callRemoteEvent(name);
        if (useEventOnReward) eventtOnReward.Call();
    }

    void GiveExperience(playerComponentsManager hub)
    {
        // Without an experience system both experience and skill points are skipped, while money
        // is still paid.
        if (hub.mainPlayerExperienceSystem is { } experience)
        {
            int amount = Draw(useExperienceRandomRange, experienceRandomRange, experienceAmount);
            if (amount != 0)
                experience.getExperienceAmount(amount, objectTransform ?? Transform, useTransformAsExpTextPosition, extraExperienceText);
            if (getSkillPoints) experience.getSkillPoints(Draw(useSkillPointsRandomRange, skillPointsRandomRange, skillPointsAmount));
        }
        // moneyAmount is also the switch: at 0 nothing is paid, whatever the range says.
        if (moneyAmount != 0) hub.mainCurrencySystem?.increaseTotalMoneyAmount(Draw(useMoneyRandomRange, moneyRandomRange, moneyAmount));
    }

    /// <summary>
    /// A range of (0,0) counts as not set and falls back to the amount. With (10,20) a draw of 14.6
    /// gives 15; an exact half goes to the even number, so 14.5 gives 14.
    /// </summary>
    static int Draw(bool byChance, Vector2 range, int amount) => byChance && range != default ? (int)MathF.Round(Chance.Range(range)) : amount;

    void GiveThings(SceneObject who)
    {
        if (!giveInventoryObject) return;

        // The single object becomes a list of one, so that one loop serves all cases. A missing or
        // empty bank falls back to inventoryElementInfoList. What comes from the bank carries only
        // name and amount, so its refill flag stays false.
        List<inventoryElementInfo> things = !giveInventoryObjectList
            ? [new() { Name = inventoryObjectName, inventoryObjectAmount = inventoryObjectAmount,
                onlyRefillCertainAmountOfInventoryObjectAmount = onlyRefillCertainAmountOfInventoryObjectAmount }]
            : getInventoryObjectsFromInventoryBank && mainInventoryBankSystem?.bankInventoryList is { Count: > 0 } held
                ? held.ConvertAll(one => new inventoryElementInfo { Name = one.Name, inventoryObjectAmount = one.amount })
                : inventoryElementInfoList;
        // Must come before the random pick, which needs at least one entry.
        if (things.Count == 0) return;

        // Puts the pick into a new list, so the configured one keeps its entries.
        if (giveInventoryObjectList && giveRandomSingleObjectFromList) things = [Chance.Pick(things)];
        // At least one piece of each is handed over: an amount of 0 or less counts as 1. The
        // refill flag is taken from each entry, the spawn settings from this component.
        foreach (var thing in things)
            applyDamage.giveInventoryObjectToCharacter(who, thing.Name, Math.Max(1, thing.inventoryObjectAmount),
                positionToInstantiateInventoryObjectPickup ?? Transform, forceAmount, maxRadiusToInstantiate, inventoryObjectForceMode, forceRadius,
                spawnAllInventoryObjects, thing.onlyRefillCertainAmountOfInventoryObjectAmount, spawnObjectIfNotEnoughSpaceOnInventory);
    }

    void GiveStrength(SceneObject who, playerComponentsManager hub)
    {
        // The amount and the full flag are passed together.
        if (refillStamina) applyDamage.setStamina(staminaAmountToRefill, who, refillFullStamina);
        if (increaseInventorySlotsAmount) applyDamage.addInventoryExtraSpace(who, extraInventorySlotsAmount);
        if (increaseInventoryWeightLimit) applyDamage.increaseInventoryBagWeight(extraWeightLimit, who);
        // Works on the manager's transform, while the three calls above take the character itself.
        if (increaseStatsValues) Qorvel_Utils.increaseStatsByList(hub.Transform, true, statInfoList);
    }

    void GiveSkills(playerComponentsManager hub)
    {
        if (getSkill)
        {
            // The single name is wrapped in a list, so both cases use the same call.
            Qorvel_Utils.setUnlockStateOnSkillList(hub.Transform, getSkillList ? skillToGetNameList : [skillToGetName], true);
            if (showMessageOnGetSkill) hub.mainPickUpsScreenInfo?.recieveInfo(messageOnGetSkill.Replace("-SKILLNAME-", skillToGetName));
        }
        if (getAbility)
        {
            Qorvel_Utils.enableOrDisableAbilityGroupByName(hub.Transform, true, getAbilityList ? abilityToGetNameList : [abilityToGetName]);
            if (showMessageOnGetAbility) hub.mainPickUpsScreenInfo?.recieveInfo(messageOnGetAbility.Replace("-ABILITYNAME-", abilityToGetName));
        }
    }

    public class inventoryElementInfo
    {
        public string Name = "";
        public int inventoryObjectAmount;
        public bool onlyRefillCertainAmountOfInventoryObjectAmount;
    }

    /// <summary>By how much a stat grows.</summary>
    public class statInfo
    {
        public string Name = "";
        public bool statIsAmount = true;
        public float statExtraValue;
        public bool useRandomRange;
        public Vector2 randomRange;
        public bool newBoolState;
    }
}
