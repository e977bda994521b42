/*
 * Checks what belongs to a melee weapon itself and needs nobody to hold it: coatings that change
 * its damage type for a time, its durability, its extra actions and the sharing of attack lists
 * between weapons. The tests work on a sword that the constructor puts into the scene, and they
 * set only the fields they need. Results are read from the sword or from lists that event
 * listeners fill, so the order of events is checked as well.
 */
using static Qorvel.grabPhysicalObjectMeleeAttackSystem;

namespace HollowHunt.Tests;

public class MeleeWeaponTests : SceneTest
{
    readonly grabPhysicalObjectMeleeAttackSystem sword = new() { weaponName = "Sword" };

    public MeleeWeaponTests() => Add(new("Sword") { sword });

    [Fact]
    public void What_was_put_on_a_blade_wears_off_also_while_it_is_put_away()
    {
        List<string> told = [];
        // Makes a coating that writes its name to the list when it starts and "no" with its name
        // when it ends. A length of 0 would switch the time limit off.
        damageTypeAndReactionInfo Buff(string name, int type, float seconds)
        {
            damageTypeAndReactionInfo buff = new()
            {
                buffObjectName = name, damageTypeID = type, useDamageTypeDuration = seconds > 0, damageTypeDuration = seconds,
                useEventToActivateDamageType = true, useEventToDeactivateDamageType = true,
            };
            buff.eventToActivateDamageType.AddListener(() => told.Add(name));
            buff.eventToDeactivateDamageType.AddListener(() => told.Add($"no {name}"));
            return buff;
        }

        // The sword's own type, which has to return when the last coating has worn off.
        sword.generalDamageTypeID = 7;
        sword.damageTypeAndReactionInfoList = [Buff("oil", 1, 2), Buff("poison", 2, 3)];
        Assert.False(sword.setDamageTypeAndReactionInfo("honey"));
        Assert.True(sword.setDamageTypeAndReactionInfo("oil"));
        Run(1);
        sword.setDamageTypeAndReactionInfo("poison");
        Run(2);
        // Oil was put on at 0 with 2 seconds to last, poison at 1 with 3. It is now 3: the oil's
        // time is over, but it was replaced, so its end must not remove the poison.
        Assert.Equal(2, sword.generalDamageTypeID);

        // Time counts while the sword is switched off. The .5 seconds bring it to 3.5 and the next
        // .4 to 3.9, just before the poison ends at 4; the last .2 go past it. If the clock stood
        // still, the poison would still be on then.
        sword.SceneObject.Active = false;
        Run(.5f);
        sword.SceneObject.Active = true;
        Run(.4f);
        Assert.Equal(2, sword.generalDamageTypeID);
        Run(.2f);
        Assert.Equal(7, sword.generalDamageTypeID);
        // The new coating ends the old one before it starts, and neither of them ends twice.
        Assert.Equal(["oil", "no oil", "poison", "no poison"], told);
    }

    [Fact]
    public void A_weapon_wears_by_what_is_done_with_it_and_breaks()
    {
        sword.repairObjectFully();
        // Without a durabilityInfo there is nothing to measure: the answer is -1, and a repair
        // must do no harm.
        Assert.Equal(-1, sword.getDurabilityAmount());

        durabilityInfo state = new() { maxDurabilityAmount = 4, durabilityAmount = 4 };
        sword.SceneObject.Add(state);
        sword.mainDurabilityInfo = state;
        sword.useObjectDurabilityOnAttack = sword.useObjectDurabilityOnBlock = true;
        sword.durabilityUsedOnBlock = 2;
        Assert.False(sword.checkDurabilityOnAttack(0));
        Assert.False(sword.checkDurabilityOnBlock(0));
        // The attack and the block with 0 together take 1 from the 4. The block with 1.5 then uses
        // up the remaining 3, which fits 2 x 1.5, and its true tells that the weapon is broken.
        Assert.Equal(3, sword.getDurabilityAmount());
        Assert.True(sword.checkDurabilityOnBlock(1.5f));
        sword.repairObjectFully();
        Assert.Equal(4, sword.getDurabilityAmount());
    }

    [Fact]
    public void Its_other_uses_are_chosen_in_turn()
    {
        List<string> called = [];
        remoteEventSystem holder = new() { eventInfoList = [.. ((string[])["slam", "spin"]).Select(Event)] };
        remoteEventSystem.eventInfo Event(string name)
        {
            remoteEventSystem.eventInfo info = new() { Name = name };
            info.eventToActive.AddListener(() => called.Add(name));
            return info;
        }

        sword.useExtraActions = true;
        // The entry in the middle is switched off and has to be passed over. After the last the
        // choice starts again at the first, so three rounds call slam, spin, slam.
        sword.extraActionMeleeWeaponInfoList = [new() { remoteEventToActivateAction = "slam" }, new() { actionEnabled = false },
            new() { remoteEventToActivateAction = "spin" }];
        for (int i = 0; i < 3; i++)
        {
            sword.activateCurrentExtraActionOnMeleeWeapon(holder);
            sword.setNextExtraActionOnMeleeWeapon(holder);
        }
        Assert.Equal(["slam", "spin", "slam"], called);
    }

    [Fact]
    public void Weapons_can_have_their_attacks_in_common()
    {
        meleeWeaponAttackInfo swordplay = new();
        grabPhysicalObjectMeleeAttackSystem axe = new() { attackInfoList = [new() { Name = "Chop" }] };
        meleeWeaponAttackListInfoSocket ofAxe = new() { mainGrabPhysicalObjectMeleeAttackSystem = axe, mainMeleeWeaponAttackInfo = swordplay };
        ofAxe.copyTemplateToWeaponAttackInfo(false);
        // The template is still empty, and an empty one must not wipe out the attacks the weapon
        // already has.
        Assert.Equal("Chop", axe.attackInfoList[0].Name);

        sword.attackInfoList = [new() { Name = "Cut" }];
        new meleeWeaponAttackListInfoSocket { mainGrabPhysicalObjectMeleeAttackSystem = sword, mainMeleeWeaponAttackInfo = swordplay }
            .copyWeaponInfoToTemplate(false);
        ofAxe.copyTemplateToWeaponAttackInfo(false);
        sword.attackInfoList.Add(new());
        // The cut added to the sword last is counted in the axe too: the weapons share one list by
        // way of the template and hold no copies. The template also takes its name from the sword.
        Assert.Equal(("Sword", 2), (swordplay.Name, axe.getAttackListCount()));
    }
}
