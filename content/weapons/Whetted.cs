namespace HollowHunt;

/// <summary>What a weapon to strike with is worth, and how often somebody has made it better.</summary>
public class Whetted : Behaviour
{
    public const int Most = 3;

    /// <summary>The share by which each time has it hurt more.</summary>
    const float Better = .15f;

    /// <summary>As it comes from the smith: points, centimetres, kilograms.</summary>
    public float damage, reach, weight;
    public bool isThrown;

    int times;

    /// <summary>What it tells whoever holds it.</summary>
    public static void Give(SceneObject all, grabPhysicalObjectMeleeAttackSystem weapon, MeleeArm arm)
    {
        Whetted own = new()
        {
            damage = weapon.attackInfoList.Average(attack => attack.attackDamage), reach = arm.Edge.Max.Y * 100, weight = arm.Thing.Weight,
            isThrown = arm.Thrown != null
        };
        objectStatsSystemOnMeleeWeapons stats = new()
        {
            objectName = arm.Thing.Name, useStats = true,
            statInfoList = [new() { Name = "Sharpness", eventToInitializeFloatStat = { own.Whet }, eventToGetFloatStat = { own.Tell } }]
        };
        (weapon.useObjectStatsSystemEnabled, weapon.mainObjectStatsSystem) = (true, stats);
        all.Add(own);
        all.Add(stats);
    }

    public void Whet(float newTimes)
    {
        times = Math.Clamp((int)newTimes, 0, Most);
        float more = 1 + times * Better;
        Get<grabPhysicalObjectMeleeAttackSystem>().ownDamageMultiplier = more;
        Get<objectStatsSystem>().mainObjectStatsInfoTemplate = new()
        {
            objectStatInfoList =
            [
                new() { Name = "Damage", currentFloatValue = MathF.Round(damage * more), maxFloatValue = 80 },
                new() { Name = "Reach in centimetres", currentFloatValue = MathF.Round(reach), maxFloatValue = 130 },
                new() { Name = "Weight in kilograms", currentFloatValue = MathF.Round(weight, 1), maxFloatValue = 8 },
                new() { Name = "Worked on", currentFloatValue = times, maxFloatValue = Most },
                new() { Name = "Can be thrown", statIsAmount = false, currentBoolState = isThrown },
            ]
        };
    }

    public void Tell() => Get<objectStatsSystem>().setCurrentFloatValueToSave(times);
}

/// <summary>Makes a character's weapons better, and knows it of each kind, whatever becomes of the thing.</summary>
public class Whetting : Behaviour
{
    public const string Takes = "Iron Bar";

    playerComponentsManager who;

    /// <summary>His number for a kind of weapon, by which a saved game keeps it.</summary>
    static string Of(string weapon) => "Sharpness of " + weapon;

    public static void Give(playerComponentsManager character)
    {
        Whetting own = character.Add(new Whetting { who = character });
        character.Add(new objectsStatsSystem());
        foreach (var arm in MeleeArms.All) Stats.Of(character).Add(new() { Name = Of(arm.Thing.Name) });
        var fights = character.mainGrabbedObjectMeleeAttackSystem;
        fights.useEventsOnGrabDropObject = true;
        fights.eventOnGrabObject.Add(own.Take);
        character.mainCraftingSystem?.eventOnOpenMenu.Add(own.Gather);
    }

    public void Take() => Know(who.mainGrabbedObjectMeleeAttackSystem.currentMeleeWeapon?.SceneObject);

    /// <summary>Also of what he has carried all the time but never drawn.</summary>
    public void Gather()
    {
        foreach (var carried in who.mainMeleeWeaponsGrabbedManager.meleeWeaponGrabbedInfoList) Know(carried.weaponStored);
    }

    void Know(SceneObject weapon)
    {
        if (weapon?.GetBelow<objectStatsSystem>(inactiveToo: true) is not { statInfoList: [var sharpness] } stats) return;

        sharpness.currentFloatValue = MathF.Max(0, who.mainPlayerStatsSystem.getStatValue(Of(stats.objectName)));
        stats.setStatsOnLoad();
        stats.setMainCharacterGameObject(SceneObject);
        stats.addObjectStatsToMainManager();
    }

    /// <returns>Null when it is better now; otherwise why it isn't.</returns>
    public string Improve(string weapon)
    {
        if (who.mainObjectsStatsSystem.objectStatsSystemList.Find(one => one != null && one.objectName == weapon) is not { } stats) return "";

        stats.checkEventOnStatsSave();
        float next = stats.statInfoList[0].currentFloatValue + 1;
        if (next > Whetted.Most) return "It can't get any better.";
        if (!who.mainInventoryManager.removeObjectAmountFromInventoryByName(Takes, 1)) return "Something is missing.";

        who.mainPlayerStatsSystem.updateStatValue(Of(weapon), next);
        stats.statInfoList[0].currentFloatValue = next;
        stats.setStatsOnLoad();
        return null;
    }
}
