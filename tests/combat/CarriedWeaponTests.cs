/*
 * Checks how a character changes, stows, loses and regains the melee weapons and shields he
 * carries, and what a blow into the ground finds. The constructor builds one character with three
 * weapons and sets what he starts with, which takes effect once a test first lets time run. Tests
 * then call the manager behind Carries or press number keys, and Seen() compares hand, manager and
 * body after a change. The controller in legs takes no part of its own: tests set its flags to
 * make the owner busy, driving or dead.
 */
namespace HollowHunt.Tests;

public class CarriedWeaponTests : SceneTest
{
    /// <summary>
    /// The order matters: Axe, Sword and Club are asked for as numbers 0, 1 and 2 in code, and as
    /// keys 1, 2 and 3.
    /// </summary>
    readonly Blades blades = new("Axe", "Sword", "Club");
    readonly playerController legs;
    meleeWeaponsGrabbedManager Carries => blades.Carries;

    public CarriedWeaponTests()
    {
        Add(KitCharacter.Make("Ada", others: blades.Parts));
        blades.Connect();
        legs = Carries.Get<playerController>();
        // Switched off, so that actionActive, driving and isDead hold what a test writes into
        // them.
        legs.Enabled = false;
        Carries.startGameWithWeapon = true;
        Carries.weaponNameToStartGame = "Axe";
        Carries.startGameWithListOfWeapons = true;
        Carries.listOfWeaponsToStart = ["Axe", "Sword", "Club"];
    }

    (string InHand, string OnBody) Seen()
    {
        // An empty string stands for an empty hand, and the manager has to report the same name
        // and state.
        string inHand = blades.Hands.objectHeld?.Name ?? "";
        Assert.Equal((inHand, inHand != ""), (Carries.getCurrentWeaponName(), Carries.characterIsCarryingWeapon()));
        // nothing is in two places
        foreach (var weapon in Carries.meleeWeaponGrabbedInfoList) Assert.Equal(weapon.Name == inHand, weapon.weaponStored.Active);
        // Names come in list order, not in the order of stowing: with the Club drawn this gives
        // "Axe Sword". A weapon without a mesh is passed over.
        return (inHand,
            string.Join(" ", Carries.meleeWeaponGrabbedInfoList.Where(weapon => weapon.weaponMesh is { Active: true }).Select(weapon => weapon.Name)));
    }

    void Press(KeyCode key)
    {
        Tap(key);
        Run(.1f);
    }

    [Fact]
    public void Numbers_change_between_weapons_but_not_while_their_owner_is_busy()
    {
        Run(.1f);
        Assert.Equal(("Axe", "Sword Club"), Seen());
        Press(KeyCode.Alpha3);
        Assert.Equal(("Club", "Axe Sword"), Seen());
        // A busy owner ignores the key; otherwise Alpha2 would bring out the Sword.
        legs.actionActive = true;
        Press(KeyCode.Alpha2);
        Assert.Equal("Club", Seen().InHand);
        legs.actionActive = false;
        // With three weapons, neither 0 nor 9 stands for one, so the hand must stay as it is.
        foreach (var key in (KeyCode[])[KeyCode.Alpha0, KeyCode.Alpha9]) Press(key);
        Assert.Equal("Club", Seen().InHand);

        // The same call stows and draws. The second one brings back the Club, so the last weapon
        // is remembered while the hand is empty.
        Carries.inputDrawOrKeepMeleeWeapon();
        Assert.Equal(("", "Axe Sword Club"), Seen());
        Carries.inputDrawOrKeepMeleeWeapon();
        Assert.Equal(("Club", "Axe Sword"), Seen());
        Carries.enableOrDisableMeleeWeaponsGrabbedManager(false);
        Assert.Equal(("", "Axe Sword Club"), Seen());
        Carries.enableOrDisableMeleeWeaponsGrabbedManager(true);
        Assert.Equal("Club", Seen().InHand);
        // The name passed in is the one that must not come out. Which of the others does is left
        // to chance, so just the difference is checked.
        Carries.drawRandomWeaponFromPrefabList("Club");
        Assert.NotEqual("Club", Seen().InHand);
    }

    [Fact]
    public void A_weapon_waits_until_the_one_before_is_gone_unless_its_owner_has_other_plans()
    {
        Run(.1f);
        // With the animation on, a change takes time: the old weapon goes first and the new one
        // follows. The rest of the test works inside that gap.
        foreach (var weapon in Carries.meleeWeaponGrabbedInfoList)
            weapon.weaponStored.Get<grabPhysicalObjectMeleeAttackSystem>().useDrawKeepWeaponAnimation = true;
        Carries.checkWeaponByNumber(1);
        // Set right after the request, so the Axe is already on its way out but the Sword can't
        // come yet. Driving holds it back too.
        legs.actionActive = true;
        Run(1);
        Assert.Null(blades.Hands.objectHeld);
        (legs.actionActive, legs.driving) = (false, true);
        Run(.1f);
        Assert.Null(blades.Hands.objectHeld);
        // Nothing asks for the Sword again here; the earlier request has waited and is now carried
        // out.
        legs.driving = false;
        Run(.1f);
        Assert.Equal("Sword", Seen().InHand);

        foreach (string plan in (string[])["given away", "other mode", "dead"])
        {
            // Picks a weapon other than the current one, so there is a change to interrupt. In the
            // first round the Sword (1) is held, so the Club (2) is awaited, and it is the Club
            // that is given away.
            Carries.checkWeaponByNumber(Carries.currentWeaponIndex == 2 ? 1 : 2);
            if (plan == "given away") Carries.unEquipMeleeWeapon("Club", false);
            else if (plan == "dead") legs.isDead = true;
            else Carries.enableOrDisableMeleeWeaponsGrabbedManager(false);
            Run(1);
            Assert.Equal("", Seen().InHand);

            // Undoes whichever plan was used. The Club must be equipped again before it can be
            // selected, since the first plan took it away.
            Carries.enableOrDisableMeleeWeaponsGrabbedManager(true);
            legs.isDead = false;
            Carries.equipMeleeWeapon("Club", false);
            Carries.checkWeaponToSelectOnQuickAccessSlots("Club");
            Run(1);
            Assert.Equal("Club", Seen().InHand);
        }
        // the first of those that he has
        Carries.unEquipMeleeWeapon("Club", false);
        Carries.unEquipMeleeWeapon("Axe", false);
        Carries.drawNextWeaponAvailable();
        Assert.Equal("Sword", Seen().InHand);
    }

    [Fact]
    public void Who_keeps_one_weapon_gives_up_the_other_and_what_nobody_knows_is_only_held()
    {
        // Must come before the first Run, so that he starts with the Axe alone.
        Carries.startGameWithListOfWeapons = false;
        Run(.5f);
        Carries.storeOnlyOneWeapon = true;
        // Kept now, because the hand is empty once the Axe is stowed.
        var axe = blades.Hands.objectHeld;
        Carries.checkToKeepWeapon();
        var sword = Add(Blades.Make("Sword"));
        blades.Hands.grabPhysicalObjectExternally(sword);
        // Taking up the Sword pushes the stowed Axe out of the list and back into the world. Its
        // place, one metre up and one ahead, is checked before time runs and it can fall.
        Assert.Equal((1, true), (Carries.meleeWeaponGrabbedInfoList.Count, axe.Active));
        Assert.True(Vector3.Distance(new(0, 1, 1), axe.Transform.Position) < .01f);
        Run(.3f);
        Assert.Equal(("Sword", ""), Seen());

        blades.Hands.grabPhysicalObjectExternally(Add(Blades.Make("Spoon")));
        AssertLogged("WARNING: melee weapon prefab with the name Spoon not found");
    }

    [Fact]
    public void One_shield_is_worn_at_a_time_and_comes_back_after_a_ride()
    {
        List<string> told = [];
        foreach (string name in (string[])["Buckler", "Board"])
        {
            // Durability is on but has no info behind it, and the shield must still be equipped.
            Carries.addNewMeleeShieldPrefab(new(name) { new meleeShieldObjectSystem { useObjectDurabilityOnBlock = true, mainDurabilityInfo = null } }, name);
            Assert.True(Carries.checkIfMeleeShieldExists(name) && Carries.equipShield(name));
            var own = Carries.shieldGrabbedInfoList[^1];
            // Listeners are added after the shield was first put on, so that first "on" isn't
            // told.
            own.useEventsOnEquipShieldChangeState = true;
            own.eventOnEquipShield.AddListener(() => told.Add($"{name} on"));
            own.eventOnUnequippShield.AddListener(() => told.Add($"{name} off"));
        }
        Assert.False(Carries.checkIfMeleeShieldExists("Lid") || Carries.equipShield("Lid"));
        Carries.equipShield("Board");
        Carries.equipShield("Buckler");
        // The Board put the Buckler off in the loop. Asking for the Board again tells nothing, as
        // it is worn already; the Buckler then adds "Board off" and "Buckler on".
        Assert.Equal(["Buckler off", "Board off", "Buckler on"], told);
        string Worn() => string.Join(" ", Carries.shieldGrabbedInfoList.Where(shield => shield.shieldStored.Active).Select(shield => shield.Name));
        Assert.Equal(("Buckler", "Buckler"), (Worn(), Carries.getCurrentShieldName()));

        Carries.enableOrDisableAllMeleeWeaponShieldMeshesOnCharacterBodyCheckingIfHiddingMeshes(false);
        Assert.Equal("", Worn());
        // Showing the meshes again must bring back the worn shield, not the Board as well.
        Carries.enableOrDisableAllMeleeWeaponShieldMeshesOnCharacterBodyCheckingIfHiddingMeshes(true);
        Assert.Equal("Buckler", Worn());
        Assert.True(Carries.unequipeShield("Buckler"));
        Assert.Equal(("", ""), (Worn(), Carries.getCurrentShieldName()));
    }

    [Fact]
    public void A_blow_into_the_ground_finds_what_is_below_and_what_is_hidden_around()
    {
        List<string> found = [];
        SceneObject Surface(string name, Vector3 place, bool isTrigger = false)
        {
            meleeAttackSurfaceInfo info = new() { surfaceName = name, useEventOnSurfaceDetected = true };
            info.eventOnSurfaceDeteceted.AddListener(() => found.Add(name));
            return Add(new(name) { Position = place, Parts = [info, new BoxCollider { IsTrigger = isTrigger }] });
        }
        Run(.1f);
        searchMeleeSurfaceSystem search = new()
        {
            layerToCheck = Layers.Everything, playerTransform = legs.Transform, mainGrabbedObjectMeleeAttackSystem = blades.Fights, raycastDistance = 3
        };
        legs.SceneObject.Add(search);
        var ground = Surface("Ground", new(0, -1.5f, 0));
        // Lies between the player and the ground, but as a trigger it must not stop the search.
        Surface("Mist", new(0, -.3f, 0), isTrigger: true);
        foreach (var (name, x) in new[] { ("Near", 2.5f), ("Far", 5) }) Surface(name, new(x, 0, 0)).Add(new hiddenMeleeSurface());

        search.checkSurfaceDown();
        search.checkHiddenSurfacesDown();
        // Once ignored, the ground adds no second entry to the list.
        ground.Get<meleeAttackSurfaceInfo>().setIgnoreSurfaceActiveState(true);
        search.checkSurfaceDown();
        Assert.Equal(["Ground", "Near"], found);
        // The ground's centre is at -1.5 and its top half a metre higher, at -1, which is where
        // the blow lands.
        Assert.Equal(-1, search.attackPosition.Y, .01f);
    }
}
