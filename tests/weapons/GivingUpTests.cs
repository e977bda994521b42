/*
 * Puts a playerWeaponsManager, held by a Carrier made with the keys 1, 2 and 3, through dropping,
 * throwing, swapping, unequipping and removing weapons, and checks what lies on the ground, what
 * is current and what is in hand. The constructor gives the listed weapons a model whose name
 * begins with "Left ", and OnGround reads the losses back from the names of the scene's roots. A
 * test usually calls Draw first, sets switches on the manager, calls it directly and lets scene
 * time pass before it asserts. Weapon finds a weapon by its place in the list, so it fits only
 * while that list is unchanged.
 */
namespace HollowHunt.Tests;

/// <summary>Weapons that a character without a bag picks up and gives away.</summary>
public class GivingUpTests : SceneTest
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so every case begins with a carrier
    /// of its own and with the constructor's settings.
    /// </summary>
    readonly Carrier who = new(1, 2, 3);
    playerWeaponsManager weapons => who.Weapons;

    public GivingUpTests()
    {
        weapons.canDropWeapons = true;
        weapons.weaponMessageDuration = 1;
        weapons.cantPickWeaponMessage = "is in the way";
        weapons.cantDropCurrentWeaponMessage = "stays";
        // The text after "Left " is the weapon's system name, which is what OnGround reports once
        // the model stands in the scene.
        foreach (var weapon in weapons.weaponsList)
            weapon.weaponPrefabModel = new("Left " + weapon.getWeaponSystemName()) { new BoxCollider { Size = new(.1f) } };
        Run(.1f);
    }

    /// <summary>
    /// Keys count from 1 and the list from 0, so Weapon(3) is weaponsList[2]. After a weapon has
    /// been taken out of the list the two no longer match.
    /// </summary>
    IKWeaponSystem Weapon(int key) => weapons.weaponsList[key - 1];
    /// <summary>
    /// Looks only at root objects, so a model that hangs below something else doesn't count.
    /// Cutting five characters turns "Left 1" and "Left 3" into "1 3", in the order of the roots;
    /// with nothing dropped the result is an empty string.
    /// </summary>
    static string OnGround =>
        string.Join(" ", Scenes.Current.Roots.Select(thing => thing.Name).Where(name => name.StartsWith("Left")).Select(name => name[5..]));

    /// <summary>
    /// Presses a second time only if the first press left nothing in hand. The assertion at the end
    /// makes sure that a test doesn't go on from a weapon that never came.
    /// </summary>
    void Draw(int key)
    {
        who.Press(key);
        if (!who.Carries) who.Press(key);
        Run(.1f);
        Assert.Equal((true, $"{key}"), (who.Carries, who.Current));
    }

    /// <summary>
    /// Weapon 2 becomes current in each row, but only nextComes decides whether it is also drawn.
    /// The last two rows differ in useQuickDrawWeapon and must end alike, which is why two seconds
    /// pass before the check.
    /// </summary>
    [Theory]
    [InlineData(false, false, "2", false)]
    [InlineData(true, false, "2", true)]
    [InlineData(true, true, "2", true)]
    public void Who_drops_his_weapon_has_the_next_one(bool nextComes, bool byItsWay, string next, bool isDrawn)
    {
        Draw(1);
        (weapons.changeToNextWeaponWhenDrop, weapons.useQuickDrawWeapon) = (nextComes, !byItsWay);
        weapons.dropWeapon();
        Run(2);
        Assert.Equal(("1", next, isDrawn, false), (OnGround, who.Current, who.Carries, Weapon(1).weaponEnabled));
    }

    [Fact]
    public void What_cannot_be_dropped_or_leaves_nothing_stays_with_him()
    {
        Label said = new();
        // The label sits in a child of the window, so the test can read what the manager writes
        // without knowing how it finds it.
        weapons.weaponsMessageWindow = Add(new("Message") { new Canvas(), new SceneObject("Text") { new Pane(), said } });
        weapons.weaponsMessageWindow.Active = false;
        Draw(1);
        Weapon(1).canBeDropped = false;
        weapons.dropWeapon();
        // The text is the weapon's name followed by cantDropCurrentWeaponMessage, here "1" and
        // "stays".
        Assert.Equal((true, "1 stays", true), (who.Carries, said.Text, weapons.weaponsMessageWindow.Active));
        Assert.False(weapons.dropWeaponCheckingMinDelay());
        // weaponMessageDuration is 1, so after 1.1 seconds the window must have closed by itself.
        Run(1.1f);
        Assert.False(weapons.weaponsMessageWindow.Active);

        (Weapon(1).canBeDropped, Weapon(1).weaponPrefabModel) = (true, null);
        // Dropping is allowed again, but without a model nothing could be left on the ground, so
        // the weapon has to stay in hand and enabled.
        weapons.dropWeapon();
        Assert.Equal((true, true, ""), (who.Carries, Weapon(1).weaponEnabled, OnGround));
        // This call needs no model: the weapon is gone from the hand and disabled, and still
        // nothing lies on the ground.
        weapons.dropCurrentWeaponExternallyWithoutResultAndDestroyIt();
        Assert.Equal((false, false, ""), (who.Carries, Weapon(1).weaponEnabled, OnGround));
    }

    [Fact]
    public void An_ai_drops_one_weapon_a_second()
    {
        // Without the next weapon coming to hand there would be nothing for the second successful
        // drop.
        weapons.changeToNextWeaponWhenDrop = true;
        Draw(1);
        Assert.True(weapons.dropWeaponCheckingMinDelay());
        Run(.5f);
        // The refusal must not start the wait anew. The next call comes 1.1 seconds after the
        // first drop but only .6 after this one, and is expected to succeed.
        Assert.False(weapons.dropWeaponCheckingMinDelay());
        Run(.6f);
        Assert.True(weapons.dropWeaponCheckingMinDelay());
        Assert.Equal("1 2", OnGround);
    }

    /// <summary>
    /// The current weapon is lost even if it isn't drawn, unless dropWeaponsOnlyIfUsing is set;
    /// then it falls only from the hand, as the second and third rows show.
    /// </summary>
    [Theory, InlineData(false, false, "1"), InlineData(true, false, ""), InlineData(true, true, "1")]
    public void A_death_costs_the_weapon_in_hand_or_all_of_them(bool onlyIfDrawn, bool isDrawn, string lost)
    {
        if (isDrawn) Draw(1);
        weapons.dropCurrentWeaponWhenDie = true;
        weapons.dropWeaponsOnlyIfUsing = onlyIfDrawn;
        // Set to show that death goes before it: the next weapon must not come to a dead man's
        // hand.
        weapons.changeToNextWeaponWhenDrop = true;
        weapons.setDeadState(true);
        Run(.5f);
        Assert.Equal((lost, false), (OnGround, who.Carries));

        // The assignment yields false, so this one call ends the dead state and also lifts the
        // limit to drawn weapons. The following drop then brings down whatever the death had left.
        weapons.setDeadState(weapons.dropWeaponsOnlyIfUsing = false);
        weapons.dropAllWeaponsExternally();
        Run(.5f);
        Assert.Equal(("1 2 3", false, false), (OnGround, who.Carries, weapons.anyWeaponAvailable));
    }

    [Theory, InlineData(false, false), InlineData(true, true)]
    public void What_is_taken_off_makes_way_for_the_next_one(bool isNextDrawn, bool isDrawn)
    {
        Draw(2);
        weapons.changeToNextWeaponWhenUnequipped = isNextDrawn;
        // Weapon 1 isn't the one in hand, so taking it off must leave 2 drawn.
        weapons.unequipWeapon("1", false, false);
        Assert.Equal(("2", true), (who.Current, who.Carries));
        weapons.unequipWeapon("2", false, false);
        Run(.2f);
        // Weapon 1 is gone already, so 3 is the one that follows. It is drawn only if
        // changeToNextWeaponWhenUnequipped is set, and unequipping leaves no model behind.
        Assert.Equal(("3", isDrawn, ""), (who.Current, who.Carries, OnGround));
        weapons.unequipWeapon("3", false, false);
        Run(.2f);
        Assert.Equal((false, false), (who.Carries, weapons.anyWeaponAvailable));
    }

    [Fact]
    public void Who_stands_before_a_wall_drops_it_on_his_side()
    {
        // The wall is .2 thick around z = .6, so it reaches from .5 to .7. The weapon is then put
        // at .8, beyond it, and must land before .5.
        Add(new("Wall") { Position = new(0, 0, .6f), Parts = [new BoxCollider { Size = new(4, 4, .2f) }] });
        Draw(1);
        Weapon(1).weaponTransform.Position = new(.2f, 1.2f, .8f);
        weapons.dropWeapon();
        // No time passes after the drop, so this is the place the drop itself chose and not where
        // physics pushed the object.
        Assert.InRange(weapons.getLastWeaponDroppedObject().Transform.Position.Z, .2f, .5f);
    }

    [Fact]
    public void The_longer_the_key_is_held_the_harder_it_is_thrown_but_a_tap_only_drops_it()
    {
        weapons.checkAimOnThrowWeaponStateEnabled = true;
        (weapons.holdDropButtonToIncreaseForce, weapons.dropIncreaseForceSpeed) = (true, 100);
        // Two seconds at a rate of 100 would give 200, so the cap of 150 applies. A tap gathers
        // about 10, less than the plain force of 50, and counts as a plain drop. The expected
        // speeds, about 3 and 1, stand in the same ratio as 150 and 50.
        weapons.maxDropForce = 150;
        weapons.dropWeaponForceThirdPerson = 50;
        Assert.InRange(Throw(1, 2), 2.8f, 3.2f);
        Assert.InRange(Throw(2, .1f), .8f, 1.2f);

        Draw(3);
        weapons.inputPressDownOrReleaseDropWeapon(true);
        // A release during the pause throws nothing, but it must still end the holding, or the
        // force would go on being gathered later.
        weapons.setGamePausedState(true);
        weapons.inputPressDownOrReleaseDropWeapon(false);
        Assert.Equal(("1 2", false), (OnGround, weapons.holdingDropButtonToIncreaseForce));

        float Throw(int key, float seconds)
        {
            Draw(key);
            weapons.inputPressDownOrReleaseDropWeapon(true);
            for (int frames = (int)(seconds * 60); frames > 0; frames--)
            {
                // The hold has to be reported in every frame, as a key that stays down would do.
                weapons.inputHoldDropWeapon();
                RunFrame();
                Assert.True(who.Who.playerIsAiming);
            }
            weapons.inputPressDownOrReleaseDropWeapon(false);
            var body = weapons.getLastWeaponDroppedObject().Get<Body>();
            Run(.05f);
            Assert.False(who.Who.playerIsAiming);
            // The fall is left out, so only the speed of the throw is measured.
            return (body.Velocity with { Y = 0 }).Length();
        }
    }

    [Fact]
    public void A_weapon_takes_the_place_of_another_one_and_that_lies_on_the_ground()
    {
        // Weapons 1 and 3 share a pocket, so having one means giving up the other. Weapon 2 is in
        // no pocket.
        weapons.weaponPocketList = [new() { weaponOnPocketList = [new() { weaponList = [Weapon(1).SceneObject, Weapon(3).SceneObject] }] }];
        Weapon(3).weaponEnabled = false;
        Assert.Equal((true, false, false, true),
            (weapons.checkIfWeaponCanBePicked("3"), weapons.checkIfWeaponCanBePicked("1"), weapons.pickWeapon("4"), weapons.pickWeapon("2")));

        // Taking 3 would mean dropping 1, so as long as 1 can't be dropped the pick must fail.
        Weapon(1).canBeDropped = false;
        Assert.False(weapons.pickWeapon("3"));
        Weapon(1).canBeDropped = weapons.setWeaponWhenPicked = true;
        Draw(1);
        Assert.True(weapons.pickWeapon("3"));
        Run(.3f);
        Assert.Equal(("1", "3", true), (OnGround, who.Current, who.Carries));

        weapons.setWeaponWhenPicked = false;
        Assert.True(weapons.pickWeapon("1"));
        Run(.3f);
        // The picked weapon becomes current but stays undrawn, as setWeaponWhenPicked is off. The
        // first model of 1 still lies there, because picking by name takes nothing from the
        // ground.
        Assert.Equal(("1 3", "1", false), (OnGround, who.Current, who.Carries));
    }

    /// <summary>
    /// In the first row 2 is empty and gets skipped for 3. In the second no weapon has rounds, so 1
    /// stays in hand.
    /// </summary>
    [Theory, InlineData(5, 0, 5, "3"), InlineData(0, 0, 0, "1")]
    public void An_empty_weapon_makes_way_for_the_next_one_with_rounds(int first, int second, int third, string expected)
    {
        Draw(1);
        foreach (var (key, rounds) in new[] { (1, first), (2, second), (3, third) }) Weapon(key).weaponSystemManager.weaponSettings.clipSize = rounds;
        weapons.changeToNextWeaponWithAmmo();
        Run(.3f);
        Assert.Equal((expected, true), (who.Current, who.Carries));

        weapons.removeCurrentWeaponAsNotUsableIfAmmoEmptyEnabled = true;
        // In the first row weapon 3 still has a clip of 5 and is dropped all the same, so whoever
        // calls this has to know that the weapon is empty.
        weapons.checkWeaponStateOnEmptyAmmo();
        Run(.3f);
        Assert.Equal((expected, false, 2), (OnGround, who.Carries, weapons.getNumberOfWeaponsAvailable()));
    }

    [Fact]
    public void A_weapon_that_is_taken_off_the_body_leaves_the_hands_and_no_other_one()
    {
        Draw(3);
        weapons.removeWeaponFromPlayerBodyByName("1");
        Run(.1f);
        // choosedWeapon is an index. Weapon 3 stood at 2 and moves to 1 when the first entry goes,
        // so the index has to follow or it would point past the end.
        Assert.Equal((true, "3", 1), (who.Carries, who.Current, weapons.choosedWeapon));
        who.Press(3);
        Assert.Equal((true, "3"), (who.Carries, who.Current));

        weapons.removeWeaponFromPlayerBodyByName("3");
        Run(.1f);
        Assert.Equal((false, 1), (who.Carries, weapons.weaponsList.Count));
        Draw(2);
        weapons.removeWeaponsFromPlayerBody();
        Run(.1f);
        Assert.Equal((false, false), (who.Carries, weapons.anyWeaponAvailable));
    }

    [Fact]
    public void Who_finds_what_somebody_else_has_lost_gets_its_rounds()
    {
        Carrier finder = new(1);
        // The finder has weapon 1 in his list but doesn't own it, so the pickup has something to
        // give him.
        finder.Weapons.weaponsList[0].weaponEnabled = false;
        foreach (var one in (Carrier[])[who, finder]) one.Who.Get<playerComponentsManager>().mainPlayerWeaponsManager = one.Weapons;
        weaponPickup kind = new() { weaponName = "1" };
        inventoryObject bearer = new()
        {
            inventoryObjectInfo = new() { Name = "1" }, mainObjectOnInventory = new weaponOnInventory { mainWeaponPickup = kind }
        };
        Weapon(1).weaponPrefabModel = new("Left 1")
        {
            kind, bearer, bearer.mainObjectOnInventory, new pickUpObject { pickUpOption = pickUpObject.pickUpMode.button }
        };
        playerWeaponSystem lost = Weapon(1).weaponSystemManager, found = finder.Weapons.weaponsList[0].weaponSystemManager;
        RunFrame();
        (lost.weaponSettings.clipSize, found.weaponSettings.clipSize) = (3, 0);
        Draw(1);
        weapons.dropWeapon();
        RunFrame();

        var thing = weapons.getLastWeaponDroppedObject().Get<pickUpObject>();
        thing.setCurrentUser(finder.Who.SceneObject);
        thing.pickObjectByButton();
        RunFrame();
        // The rounds move and aren't copied: 3 and 0 become 0 and 3, and the model is gone from
        // the ground.
        Assert.Equal((0, 3, true, ""), (lost.getProjectilesInMagazine(), found.getProjectilesInMagazine(), finder.Weapons.anyWeaponAvailable, OnGround));
    }

    [Fact]
    public void Weapons_are_made_from_templates_when_they_are_needed()
    {
        playerWeaponSystem fires = new() { weaponSettings = new() { Name = "Bow", numberKey = 4, clipSize = 1 } };
        SceneObject model = new("Model") { fires, new SoundSource() },
            template = new("Bow") { new IKWeaponSystem { weaponGameObject = model, weaponSystemManager = fires }, model };
        (weapons.useUsableWeaponPrefabInfoList, weapons.usableWeaponPrefabInfoList) = (true, [new() { Name = "Bow", usableWeaponPrefab = template }]);
        weapons.weaponPocketList = [new() { weaponOnPocketList = [new() { weaponList = [Weapon(1).SceneObject, template] }] }];
        Assert.Null(weapons.equipWeapon("Crossbow", false, false, "", ""));
        // Asking is enough to have the weapon made. The count is read after the question, as a
        // tuple is evaluated from left to right, and is already 4.
        Assert.Equal((true, 4), (weapons.checkIfWeaponCanBePicked("Bow"), weapons.weaponsList.Count));
        // The pocket lists the template and not the weapon made from it, yet the two must be
        // matched.
        Assert.True(weapons.checkIfWeaponIsOnSamePocket("1", "Bow"));

        var bow = weapons.equipWeapon("Bow", false, false, "", "");
        // Equipping uses the bow that exists, so the count stays at 4, and turns off weapon 1 from
        // the same pocket.
        Assert.Equal((true, false, 4), (bow.weaponEnabled, Weapon(1).weaponEnabled, weapons.weaponsList.Count));
        who.Press(4);
        who.Press(4);
        Run(.1f);
        Assert.Equal(("Bow", true, false), (who.Current, who.Carries, bow.SceneObject == template));

        weapons.usedByAI = true;
        // Building the list again must neither lose the bow made from the template nor add it
        // twice.
        weapons.setWeaponList();
        Assert.Equal("1 1, 2 2, 3 3, Bow 4",
            string.Join(", ", weapons.weaponsList.Select(weapon => $"{weapon.getWeaponSystemName()} {weapon.getWeaponSystemKeyNumber()}")));
    }
}
