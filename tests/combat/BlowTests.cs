/*
 * Checks the course of a melee attack: when the blade opens and shuts, whom it hurts, which attack
 * comes next and what remains after an interruption. AddFighter builds a character whose sword
 * takes its attacks from the swordplay template. A test then typically changes weapon or arms,
 * lets .6 s pass, strikes and runs for exact stretches of time that fall before, into or after the
 * moments written in the attack. The results are read from health and blade state, or from lists
 * that listeners write into.
 */
namespace HollowHunt.Tests;

public class BlowTests : SceneTest
{
    const float Damage = 30;

    sealed record Fighter(SceneObject Object, grabbedObjectMeleeAttackSystem Arms, health Life, playerController Body,
        grabPhysicalObjectMeleeAttackSystem Weapon)
    {
        /// <summary>
        /// Blade follows the weapon's mainHitCombat, so it shows the main blade and not the second
        /// one of a pair.
        /// </summary>
        public hitCombat Blade => Weapon.mainHitCombat;
        public void Strike(string type = "") => Arms.activateGrabbedObjectMeleeAttack(type);
    }

    /// <summary>
    /// The moments count from the start of an attack: Cut opens its blade at .2 s and shuts it at
    /// .4 s of its .6 s. The test runner makes a new instance of the class for each test, so a test
    /// may change these values without touching another.
    /// </summary>
    readonly meleeWeaponAttackInfo swordplay = new()
    {
        mainMeleeWeaponInfo =
        {
            mainAttackInfoList =
            [
                new()
                {
                    Name = "Cut", attackType = "Light", attackDamage = Damage, attackDuration = .6f, attackDurationOnAir = .6f, damageTypeID = 2,
                    damageTriggerActiveInfoList = [new()
                    {
                        // The open trigger is enlarged to 1.2, which gives an interrupted attack
                        // something to restore; one test checks that the box is back at one.
                        delayToActiveTrigger = .2f, setNewTriggerScale = true, setOriginalScale = false, newTriggerScale = new(1.2f)
                    },
                        new() { delayToActiveTrigger = .4f, activateDamageTrigger = false }],
                },
                new()
                {
                    Name = "Stab", attackType = "Light", attackDamage = 10, attackDuration = .4f, useSingleSlashDamageInfo = true,
                    delayToActivateSingleSlashDamageTrigger = .1f, delayToDeactivateSingleSlashDamageTrigger = .2f
                },
                new() { Name = "Blow", attackType = "Heavy", attackDamage = 50, attackDuration = .4f },
            ],
        },
    };

    /// <summary>Whoever strikes reaches a metre ahead.</summary>
    Fighter AddFighter(string name, float z, bool facesBack)
    {
        health life = new();
        grabbedObjectMeleeAttackSystem arms = new();
        var character = KitCharacter.Make(name, others: [life, arms, new BoxCollider { Size = new(.4f, 2, .4f) }]);
        // Make returns a tree whose first child is the body. Object and the component lookups mean
        // that child, while the whole tree goes into the scene.
        var body = character.Transform.Children[0].SceneObject;
        // Somebody at z 1 who faces back looks along -Z, straight at somebody at z 0.
        body.Transform.SetPose(new(0, 0, z), Quaternion.Look(facesBack ? -Vector3.UnitZ : Vector3.UnitZ, Vector3.Up));

        hitCombat blade = new() { layerMask = Layers.Everything };
        grabPhysicalObjectMeleeAttackSystem weapon = new()
        {
            weaponName = "Sword", weaponInfoName = "Sword", mainHitCombat = blade, mainMeleeWeaponAttackInfoTemplate = swordplay
        };
        // This fills attackInfoList, which the tests index: 0 is Cut, 1 is Stab and 2 is Blow.
        weapon.copyTemplateToWeaponAttackInfo(false);
        body.Add(new SceneObject("Sword")
        {
            weapon,
            new SceneObject("Blade") { Position = Vector3.UnitZ, Parts = [blade, new BoxCollider { IsTrigger = true }, new Body { IsKinematic = true }] }
        });
        Add(character);

        // There is no floor in these tests and the controller is disabled, so being on the ground
        // has to be set by hand.
        var controller = body.Get<playerController>();
        (controller.Enabled, controller.playerOnGround) = (false, true);
        arms.playerControllerGameObject = body;
        arms.mainPlayerController = controller;
        arms.mainHealth = life;
        // The weapon comes last, when the arms already know their body, controller and health.
        arms.setNewGrabPhysicalObjectMeleeAttackSystem(weapon);
        return new(body, arms, life, controller, weapon);
    }

    [Fact]
    public void Two_with_the_same_attacks_hurt_each_other_once_with_each_blow_and_who_blocks_in_time_is_spared()
    {
        Fighter ada = AddFighter("Ada", 0, false), ben = AddFighter("Ben", 1, true);
        Run(.6f);
        // the second one begins while the first one's blade is already out
        ada.Strike();
        // At .25 s Ada's blade is open, from .2 to .4 s. Ben's opens at .45 s, when hers is shut
        // again.
        Run(.25f);
        ben.Strike();
        Run(1);
        Assert.Equal((100 - Damage, 100 - Damage), (ada.Life.healthAmount, ben.Life.healthAmount));

        // After a Cut the next attack would be the Stab; index 0 makes both begin with the Cut
        // again.
        ada.Arms.currentAttackIndex = ben.Arms.currentAttackIndex = 0;
        ada.Strike();
        ben.Strike();
        Run(.1f);
        // The block starts at .1 s, before Ada's blade opens at .2 s, and takes away all of the
        // damage. Ben stays at 70, while his own blow still brings Ada from 70 to 40.
        ben.Life.setBlockDamageProtectionAmount(1);
        ben.Life.setBlockDamageActiveState(true);
        Run(.9f);
        Assert.Equal((100 - 2 * Damage, 100 - Damage), (ada.Life.healthAmount, ben.Life.healthAmount));
    }

    [Theory, InlineData("cancelled"), InlineData("thrown down"), InlineData("weapon destroyed"), InlineData("hidden")]
    public void Who_is_interrupted_hurts_nobody_and_has_nothing_left_of_the_attack(string how)
    {
        Fighter ada = AddFighter("Ada", 0, false), ben = AddFighter("Ben", 1, true);
        var hand = new SceneObject("Hand").Transform;
        ada.Object.Add(hand.SceneObject);
        grabObjects hands = new();
        ada.Object.Add(hands);
        ada.Arms.mainGrabObjects = hands;
        ada.Arms.parentToPlaceTriggerInFrontOfCharacter = hand;
        ada.Arms.placeTriggerInFrontOfCharacterOnAllAttacks = true;
        // Opening at .1 s instead of .2 s makes sure that the blade is out when the attack is
        // interrupted at .2 s.
        ada.Weapon.attackInfoList[0].damageTriggerActiveInfoList[0].delayToActiveTrigger = .1f;
        // Ben is spared until after the interruption, so hits that landed before it do not count.
        ben.Life.invincible = true;
        Run(.6f);

        ada.Strike();
        Run(.2f);
        // Without this check the test could pass on an attack that had never begun or never moved
        // the blade to the hand.
        Assert.True(ada.Arms.attackInProcess && ada.Body.meleeAttackInProcess && ada.Blade.currentlyEnabled && ada.Blade.Transform.Parent == hand);
        if (how == "cancelled") ada.Arms.disableCurrentAttackInProcess();
        else if (how == "thrown down") ada.Body.isDead = true;
        else if (how == "weapon destroyed") ada.Weapon.SceneObject.Destroy();
        else ada.Object.Active = false;
        Run(.1f);
        // This is .3 s after the strike. The Cut would have kept its blade open until .4 s, so
        // full health in the end shows that it was shut early.
        ben.Life.invincible = false;
        Run(1);

        Assert.False(ada.Arms.attackInProcess || ada.Body.meleeAttackInProcess || hands.grabObjectsInputPaused || ada.Arms.damageTriggerInProcess);
        Assert.Equal(100, ben.Life.healthAmount);
        // During the attack the blade hung below the hand, and nothing of it may stay there, even
        // if the weapon is gone.
        Assert.Empty(hand.Children);
        // A destroyed weapon has no blade to look at and cannot strike again.
        if (how == "weapon destroyed") return;

        // The blade is shut, back at its place on the sword, and its box has shrunk from 1.2 to
        // its own size.
        Assert.Equal((false, Vector3.UnitZ, Vector3.One), (ada.Blade.currentlyEnabled, ada.Blade.Transform.LocalPosition, ada.Blade.Get<BoxCollider>().Size));
        (ada.Body.isDead, ada.Object.Active) = (false, true);
        // A new strike that hurts proves that no leftover state blocks the next attack.
        ada.Strike();
        Run(1);
        Assert.True(ben.Life.healthAmount < 100);
    }

    [Fact]
    public void Attacks_follow_each_other_by_their_type_and_wait_for_their_turn()
    {
        var ada = AddFighter("Ada", 0, false);
        ada.Arms.useAttackTypes = true;
        // Because of this wait the second strike at .52 s is refused and the third at .57 s is
        // taken.
        swordplay.mainMeleeWeaponInfo.mainAttackInfoList[0].minDelayBeforeNextAttack = .55f;
        (ada.Weapon.resetIndexIfNotAttackAfterDelay, ada.Weapon.delayToResetIndexAfterAttack) = (true, 2);
        Run(.6f);

        List<string> played = [];
        void Strike(string type)
        {
            // An unchanged time means that the strike was refused, which is noted as a dash.
            float last = ada.Arms.lastTimeAttackActive;
            ada.Strike(type);
            played.Add(ada.Arms.lastTimeAttackActive == last ? "-" : ada.Arms.currentAttackInfo.Name);
        }

        Strike("Light");
        Run(.52f);
        Strike("Light");
        Run(.05f);
        Strike("Light");
        Run(.52f);
        // Asking for the other type passes over the remaining order and goes to the Blow.
        Strike("Heavy");
        Run(.52f);
        // After a Blow the next Heavy is refused at .52 s and at .72 s, though the attack lasts .4
        // s, and taken at .87 s.
        Strike("Heavy");
        Run(.2f);
        Strike("Heavy");
        Run(.15f);
        // No attack has this type. The Heavy that succeeds at the same moment shows that the type
        // and not the time was the reason.
        Strike("Kick");
        Strike("Heavy");
        // Three seconds are longer than the 2 after which the index is reset, so Light begins with
        // the Cut and not with the Stab.
        Run(3);
        Strike("Light");
        Assert.Equal(["Cut", "-", "Stab", "Blow", "-", "-", "-", "Blow", "Cut"], played);
    }

    /// <summary>
    /// With -1 the button is held throughout, .3 s lies within the Cut of .6 s, and .75 s lies
    /// after it.
    /// </summary>
    [Theory, InlineData(-1, true), InlineData(.3f, false), InlineData(.75f, false)]
    public void A_block_goes_on_after_the_blow_unless_its_button_is_let_go(float letGo, bool goesOn)
    {
        var ada = AddFighter("Ada", 0, false);
        ada.Weapon.canUseBlock = true;
        Run(.6f);
        ada.Arms.inputActivateBlock();
        ada.Strike();
        // The blow lowers the block at once, both in the arms and in the health component.
        Assert.False(ada.Arms.blockActive || ada.Life.blockDamageActive);
        for (float passed = 0; passed < 1.2f; passed += .15f)
        {
            // The steps include their start and not their end, so a moment falls into one step and
            // the button is let go once; -1 falls into none.
            if (letGo >= passed && letGo < passed + .15f) ada.Arms.inputDeactivateBlock();
            Run(.15f);
        }
        Assert.Equal((goesOn, goesOn), (ada.Arms.blockActive, ada.Life.blockDamageActive));
    }

    [Fact]
    public void Of_a_pair_each_weapon_hurts_for_itself()
    {
        Fighter ada = AddFighter("Ada", 0, false), ben = AddFighter("Ben", 1, true);
        // The sword is taken away while it gets its second blade and handed over again below, so
        // that the arms set up both.
        ada.Arms.removeGrabPhysicalObjectMeleeAttackSystem();
        // Both places are a metre ahead of Ada, where Ben is, so either blade can reach him from
        // there.
        SceneObject left = new("Left") { Position = Vector3.UnitZ }, ahead = new("Ahead") { Position = Vector3.UnitZ };
        ada.Object.Add(left);
        ada.Object.Add(ahead);
        hitCombat blade = new() { layerMask = Layers.Everything };
        SceneObject other = new("Other") { new SceneObject("Blade") { blade, new BoxCollider { IsTrigger = true }, new Body { IsKinematic = true } } };
        ada.Weapon.SceneObject.Add(other);
        ada.Weapon.mainDualWieldMeleeWeaponObjectSystem = new()
        {
            mainHitCombat = blade, meleeWeaponObject = other.Transform, meleeWeaponParent = ada.Weapon.Transform
        };
        ada.Weapon.SceneObject.Add(ada.Weapon.mainDualWieldMeleeWeaponObjectSystem);
        ada.Weapon.isDualWieldWeapon = true;
        ada.Arms.leftHandMountPoint = left.Transform;
        ada.Arms.parentToPlaceTriggerInFrontOfCharacter = ahead.Transform;
        ada.Arms.setNewGrabPhysicalObjectMeleeAttackSystem(ada.Weapon);

        var cut = ada.Weapon.attackInfoList[0];
        (cut.damageTriggerActiveInfoList[0].changeDamageTriggerToLimb, cut.damageTriggerActiveInfoList[0].placeTriggerInFrontOfCharacter) = (true, true);
        // The second blade is open from .3 to .5 s, the first from .2 to .4 s, so they overlap but
        // begin apart.
        cut.dualWieldDamageTriggerActiveInfoList = [new() { delayToActiveTrigger = .3f }, new() { delayToActiveTrigger = .5f, activateDamageTrigger = false }];
        Run(.6f);

        ada.Strike();
        // At .25 s just the first blade has opened, and Ben has lost 30. At .35 s the second has
        // added its own 30, and the first is still held at Ahead.
        Run(.25f);
        Assert.Equal(100 - Damage, ben.Life.healthAmount);
        Run(.1f);
        Assert.Equal((100 - 2 * Damage, ahead.Transform), (ben.Life.healthAmount, ada.Blade.Transform.Parent));
        Run(.5f);
        // Both blades are shut by now, and the first has returned from Ahead to the sword.
        Assert.Equal((false, false, ada.Weapon.Transform), (ada.Blade.currentlyEnabled, blade.currentlyEnabled, ada.Blade.Transform.Parent));
        Assert.Equal(100 - 2 * Damage, ben.Life.healthAmount);
    }

    /// <summary>
    /// The moments are 20 and 40 percent of an attack of 1 s. At speed 1 that is .2 and .4 s, at
    /// speed 2 half of it, .1 and .2 s.
    /// </summary>
    [Theory, InlineData(1, .2f, .4f), InlineData(2, .1f, .2f)]
    public void Moments_can_be_shares_of_an_attack_and_come_later_while_the_body_stands_still(float speed, float begins, float ends)
    {
        var ada = AddFighter("Ada", 0, false);
        var cut = ada.Weapon.attackInfoList[0];
        (cut.attackDuration, cut.attackAnimationSpeed) = (1, speed);
        ada.Weapon.useAnimationPercentageDuration = ada.Weapon.useAnimationPercentageOver100 = true;
        (cut.damageTriggerActiveInfoList[0].delayToActiveTrigger, cut.damageTriggerActiveInfoList[1].delayToActiveTrigger) = (20, 40);
        Animator animator = ada.Arms.mainAnimator = new();
        Run(.6f);

        ada.Strike();
        // The checks lie .04 s on either side of the opening and the shutting, which leaves room
        // for the length of a frame.
        Run(begins - .04f);
        Assert.False(ada.Blade.currentlyEnabled);
        // A stopped animator holds the moments back: a second passes, as long as the whole attack,
        // and the blade has still not opened.
        animator.Speed = 0;
        Run(1);
        Assert.False(ada.Blade.currentlyEnabled);
        animator.Speed = 1;
        Run(.08f);
        Assert.True(ada.Blade.currentlyEnabled);
        // This leads from .04 s after the opening to .04 s before the shutting; at speed 2 it is
        // .2 - .1 - .08 = .02 s.
        Run(ends - begins - .08f);
        Assert.True(ada.Blade.currentlyEnabled);
        Run(.08f);
        Assert.False(ada.Blade.currentlyEnabled);
    }

    [Fact]
    public void A_blow_hurts_even_when_pictures_come_slower_than_it_is_long()
    {
        Fighter ada = AddFighter("Ada", 0, false), ben = AddFighter("Ben", 1, true);
        ada.Arms.currentAttackIndex = 1;
        Run(.6f);
        ada.Strike();
        // A frame of .3 s is longer than the Stab keeps its trigger open, so opening and shutting
        // must not cancel out within one frame. The Stab takes its 10 once.
        for (int i = 0; i < 6; i++) GameLoop.Frame(.3f);
        Assert.Equal(90, ben.Life.healthAmount);
    }

    [Fact]
    public void A_blow_answers_to_what_it_meets()
    {
        List<string> told = [];
        Fighter ada = AddFighter("Ada", 0, false), ben = AddFighter("Ben", 1, true);
        ben.Object.Add(new Pushed(told));
        durabilityInfo edge = new() { maxDurabilityAmount = 10, durabilityAmount = 10 };
        ada.Weapon.mainDurabilityInfo = edge;
        ada.Weapon.useObjectDurabilityOnAttack = ada.Arms.checkDurabilityOnAttackEnabled = true;
        foreach (string name in (string[])["Swing On Air", "Regular", "Stone"])
        {
            grabbedObjectMeleeAttackSystem.surfaceInfoOnMeleeAttack surface = new()
            {
                surfaceName = name, surfaceActivatesBounceOnCharacter = true, soundsList = [new(name, new float[400000])]
            };
            surface.eventOnBounceCharacter.AddListener(() => told.Add(name));
            ada.Arms.surfaceInfoOnMeleeAttackList.Add(surface);
        }
        ada.Object.Add(new SoundSource());
        // This is called after the surfaces and the sound source are in place, since it works on
        // that list.
        ada.Arms.updateSurfacesSoundInfo();

        grabbedObjectMeleeAttackSystem.eventOnDamageInfo second = new() { damageInfoID = 1 };
        second.eventOnDamageDetected.AddListener(() => told.Add("stabbed"));
        // The entry is found by the weapon's name, "Sword". Just its second event has a listener,
        // so "stabbed" also shows which of the two was chosen.
        ada.Arms.grabbedWeaponInfoList.Add(new() { Name = "Sword", useEventsOnDamageDetected = true, eventOnDamageInfoList = [new(), second] });
        // The weapon was handed over before this entry existed; removing it and setting it again
        // lets the arms find the entry.
        ada.Arms.removeGrabPhysicalObjectMeleeAttackSystem();
        ada.Arms.setNewGrabPhysicalObjectMeleeAttackSystem(ada.Weapon);
        ada.Blade.sendMessageOnSurfaceWithNoDamageDetected = true;

        var stab = ada.Weapon.attackInfoList[1];
        (stab.pushCharactersOnDamage, stab.pushForceAmount) = (true, 3);
        stab.getHealthFromDamagingObjects = true;
        ada.Arms.ignoreGetHealthFromDamagingObjectsOnWeaponInfo = false;
        // Ada starts at half health so that there is room for what she gains.
        ada.Life.healthAmount = 50;
        ada.Weapon.damageTypeAndReactionInfoList.Add(new() { buffObjectName = "Poison", damageTypeID = 3 });
        Assert.True(ada.Arms.setDamageTypeAndReactionInfo("Poison"));
        Run(.6f);

        void Stab()
        {
            // The index is set before each strike, or the order of attacks would lead on to
            // another one.
            ada.Arms.currentAttackIndex = 1;
            ada.Strike();
            Run(1);
        }
        Stab();
        Assert.Equal(["stabbed", "pushed by 3", "Regular"], told);
        // The Stab of 10 brings Ben from 100 to 90 and Ada from 50 to 60, the edge wears from 10
        // to 9, and the blade carries the type 3 of "Poison".
        Assert.Equal((60, 9, 90, 3), (ada.Life.healthAmount, edge.durabilityAmount, ben.Life.healthAmount, ada.Blade.damageTypeID));

        // nobody grows healthy by what was blocked
        ben.Life.setBlockDamageProtectionAmount(1);
        ben.Life.setBlockDamageActiveState(true);
        Stab();
        // A blocked blow still wears the edge, from 9 to 8, while neither health changes.
        Assert.Equal((60, 8, 90), (ada.Life.healthAmount, edge.durabilityAmount, ben.Life.healthAmount));

        told.Clear();
        ben.Object.Active = false;
        Stab();
        // With nobody ahead the blow meets nothing, and not even the listener of "Swing On Air" is
        // called.
        Assert.Empty(told);

        Add(new("Wall")
        {
            Position = Vector3.UnitZ, Parts = [new BoxCollider(), new meleeAttackSurfaceInfo { surfaceName = "Stone", extraDurabilityMultiplier = 2 }]
        });
        Stab();
        Assert.Equal(["Stone"], told);
        // The multiplier of the stone doubles the wear, from 8 to 6, which also shows that the
        // blow into the air cost nothing. A wall gives no health back.
        Assert.Equal((60, 6), (ada.Life.healthAmount, edge.durabilityAmount));

        int before = Mixer.VoiceCount;
        foreach (float later in (float[])[.3f, .3f])
        {
            // The calls come at 0, .3, .3 and .6 s and add two voices in all, so a surface does
            // not sound again at every call.
            ada.Arms.checkSurfaceFoundOnAttackToProcess("Regular", true, default, default, true, false);
            Run(later);
            ada.Arms.checkSurfaceFoundOnAttackToProcess("Regular", true, default, default, true, false);
        }
        Assert.Equal(2, Mixer.VoiceCount - before);
    }

    [Fact]
    public void What_one_weapon_calls_is_no_matter_of_others_with_the_same_attacks()
    {
        List<string> called = [];
        Fighter ada = AddFighter("Ada", 0, false), ben = AddFighter("Ben", 9, true);
        foreach (var who in (Fighter[])[ada, ben])
        {
            remoteEventSystem.eventInfo shout = new() { Name = "Shout" };
            shout.eventToActive.AddListener(() => called.Add(who.Object.Name));
            who.Object.Add(who.Arms.mainRemoteEventSystem = new() { eventInfoList = [shout] });
        }
        ada.Weapon.attackInfoList[0].remoteEventNameList = ["Shout"];
        // Both swords have their attacks from the same template, but the events are switched on
        // for Ada's sword alone, so Ben's strike must stay silent.
        ada.Weapon.enableOrDisableRemoteEventsOnAttackList(true);
        Run(.6f);
        ada.Strike();
        ben.Strike();
        Assert.Equal([ada.Object.Name], called);
    }

    class Pushed(List<string> told) : Behaviour
    {
        /// <summary>
        /// This overrides nothing and no code here calls it, so the push has to find it by its name
        /// and its Vector3; renaming it would lose the entry "pushed by 3".
        /// </summary>
        public void pushCharacter(Vector3 push) => told.Add($"pushed by {push.Length():0}");
    }
}
