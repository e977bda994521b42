/*
 * Plays through the crafting scene as a player would: trading at the stall, working at the bench,
 * melting, chests, cables, and putting things down in building mode. The constructor loads the
 * crafting recipe alone, and the tests send `Play` scripts with places, keys and clicks before
 * they compare what the bag holds. The waits in the scripts are part of the tests, since menus,
 * blows and devices take their time. Where a count of nothing matters, bear in mind that the bag
 * answers -1 for a thing it doesn't have.
 */
namespace HollowHunt.Tests;

/// <summary>Whoever comes with empty hands finds all that he needs beside each other.</summary>
public class WorkshopTests : SceneTest
{
    public WorkshopTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(Crafting.Recipe);
        Scenes.Load(0);
        Run(.6f);
    }

    [Fact]
    public void One_press_too_many_at_the_stall_buys_nothing_when_the_last_thing_is_sold()
    {
        var bag = Qorvel_Utils.findMainPlayerOnScene().Get<inventoryManager>();
        bag.addObjectAmountToInventoryByName("Medkit", 1);
        // The only thing he owns is sold, and Buy is clicked .2 s later, as by somebody who clicks
        // once too often on the same spot.
        Play("at -10 0 19.5 270\nwait .6\nkey E\nwait 1\nclick \"Yours\"\nwait .4\nclick \"Sell\"\nwait .2\nclick \"Buy\"\nwait .3");
        // A missing apple is counted as -1, which `Math.Max` turns into 0.
        Assert.Equal(0, Math.Max(0, bag.getInventoryObjectAmountByName("Apple")));
        // After another half second the same click is meant, and buys.
        Play("wait .5\nclick \"Buy\"\nwait .3");
        Assert.Equal(1, bag.getInventoryObjectAmountByName("Apple"));
    }

    [Fact]
    public void With_a_gamepad_a_thing_at_the_stall_leads_on_to_buying_it_and_one_step_back_to_the_things()
    {
        Play("at -10 0 19.5 270\nwait .6\npad X\nwait 1\naxis CrossY 1 .1\nwait .3");
        var beans = Interface.Selected;
        Play("pad A\nwait .3");
        // Choosing a thing with A must move the selection on to the button that buys it.
        Assert.Equal("Button Buy", Interface.Selected.Name);
        Play("pad B\nwait .3");
        // B must return to the very same entry, which must still be shown, not to a list built
        // anew.
        Assert.Equal(beans, Interface.Selected);
        Assert.True(beans.ActiveInScene);
    }

    [Fact]
    public void With_a_gamepad_alone_one_sells_what_one_has()
    {
        var bag = Qorvel_Utils.findMainPlayerOnScene().Get<inventoryManager>();
        bag.addObjectAmountToInventoryByName("Medkit", 2);
        Play("at -10 0 19.5 270\nwait .6\npad X\nwait 1\naxis CrossY -1 .1\nwait .1");
        // Five short pushes with a pause after each, so that they count as five steps and not as
        // one long push.
        for (int i = 0; i < 5; i++) Play("axis CrossX 1 .1\nwait .1");
        Play("pad A\nwait .3\naxis CrossY 1 .1\nwait .2\npad A\nwait .3\npad A\nwait .3");
        // Two medkits were put into the bag, so one sale leaves one.
        Assert.Equal(1, bag.getInventoryObjectAmountByName("Medkit"));
    }

    [Fact]
    public void What_was_worked_on_at_the_bench_hits_harder()
    {
        var rock = Scenes.FindObject("Rock").Get<health>();
        // Deals one blow from a fixed place and gives the health it cost the rock, so that two
        // blows can be compared.
        float Strike()
        {
            float before = rock.healthAmount;
            Play("at -10.6 0 6 270\nwait 1.5\nkey Mouse0\nwait 1.6");
            return before - rock.healthAmount;
        }

        Play("at -9.8 0 8.2 270\nwait .6\nkey E\nwait 2");
        // The first blow has to be measured before the bench changes the hammer.
        float first = Strike();
        // what the jars hold is a matter of luck
        Qorvel_Utils.findMainPlayerOnScene().Get<inventoryManager>().addObjectAmountToInventoryByName("Iron Bar", 1);
        // The menu is worked through by the words on its buttons and left with Escape, so that the
        // mouse strikes again afterwards. The bar put into the bag just before is what the
        // improvement is paid with.
        Play("""
            at -11.1 0 15.6 270
            wait .6
            key E
            wait 1.5
            click "What you have"
            wait .3
            click "Sledgehammer"
            wait .3
            click "Improve it"
            wait .3
            click "Use an iron bar for it"
            wait .3
            key Escape
            wait .6
            """);
        // Measured as a ratio, so the hammer's own strength doesn't matter: a first blow of 20
        // must become one between 22 and 24.
        Assert.InRange(Strike() / first, 1.1f, 1.2f);
    }

    [Fact]
    public void Out_of_a_rock_and_a_log_comes_a_weapon_in_a_minute()
    {
        // The order is that of the work: take the hammer, strike the rock five times and gather
        // the pieces, put them into the furnace, set it going from the place beside it and wait 14
        // s, take out what has come of it, then strike the log three times and gather that too.
        // Only then does the list opened with Insert have all that the cleaver needs. Gathering
        // presses E more often than there may be pieces, so their number needn't be exact.
        Play($"""
            at -10 0 8.2 270
            wait .5
            key E
            wait 2
            at -10.6 0 6 270
            {Again("key Mouse0\nwait 1.6", 5)}
            look -9.8 .2 6.8
            {Again("key E\nwait .4", 10)}
            at -12.2 0 11.4 270
            wait .5
            key E
            wait 1
            click "Put all in"
            wait .3
            key Escape
            wait .5
            at -12.2 0 12.65 270
            wait .4
            key E
            wait 14
            at -12.2 0 11.4 270
            wait .4
            key E
            wait 1
            click "Take all"
            wait .3
            key Escape
            wait .5
            at -6.1 0 5.6 270
            {Again("key Mouse0\nwait 1.6", 3)}
            at -5.6 0 6.9 200
            wait .3
            {Again("key E\nwait .4", 3)}
            key Insert
            wait .6
            click "Weapons"
            wait .3
            click "Cleaver"
            wait .3
            click "Make it"
            wait 5
            key Escape
            wait .6
            """);

        // the hammer stays in his hand
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        // The new cleaver goes into the bag without taking the hammer's place.
        Assert.Equal((1, "Sledgehammer"), (player.mainInventoryManager.getInventoryObjectAmountByName("Cleaver"),
            player.mainGrabbedObjectMeleeAttackSystem.currentMeleeWeapon.weaponName));
    }

    [Fact]
    public void Whoever_trades_is_told_what_he_lacks_and_what_he_has_left()
    {
        // He comes with an empty bag, so his side of the stall has only a sentence to show.
        Play("at -10.36 0 20 270\nwait .6\nkey E\nwait .9\nclick \"Yours\"\nwait .2");
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text == "You have nothing to sell.");

        // He uses what is at the place next to the stall first, then comes back and buys; the text
        // on the screen must show what is left after that.
        Play("key Escape\nwait .5\nat -9.2 0 20 270\nwait .8\nkey E\nwait .3\nat -10.36 0 20 270\nwait .6\nkey E\nwait .9\nclick \"Buy\"\nwait .2");
        Assert.Equal("57 $", Scenes.Find<currencySystem>().totalMoneyAmountText.Text);
    }

    [Fact]
    public void A_chest_is_heard_when_it_opens_and_when_it_is_empty_and_shuts()
    {
        // The sound is asked for a tenth of a second after the key, while the lid has only begun
        // to move.
        Play("at -5.2 0 10.6 270\nwait 1\nkey E\nwait .1");
        Assert.True(Hears("Creaks") && !Hears("Shuts"));
        // E is pressed and not let go, so he keeps on taking until the chest is empty and shuts of
        // itself.
        Play("wait .5\ndown E");
        RunUntil(() => Hears("Shuts"), 6);
        // The lid need not have come to rest when the sound starts, so up to 30 degrees will do.
        Assert.InRange(Scenes.FindObject("Finds").Transform.Find("Lid").LocalAngles.X, 0, 30);

        static bool Hears(string what) => Scenes.FindObject(what).Get<SoundSource>().IsPlaying;
    }

    /// <summary>The last blow goes home; then the thing lies in the bag, and a bar at the bench makes it whole.</summary>
    [Fact]
    public void What_is_worn_out_breaks_and_is_mended()
    {
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        var bag = player.mainInventoryManager;
        Play("at -9.8 0 8.2 270\nwait .6\nkey E\nwait 2");
        // With a durability of 1 the next blow is the last.
        player.mainGrabbedObjectMeleeAttackSystem.currentMeleeWeapon.mainDurabilityInfo.initializeDurabilityValue(1);
        Play("at -10.6 0 6 270\nwait 1.5\nkey Mouse0\nwait 1.6");
        // This entry is kept and read again after the repair, so the mending has to happen to the
        // same entry and not to a copy of it.
        var hammer = bag.getPlayerInventoryInfoByName("Sledgehammer");
        Assert.Equal((true, false, 0), (hammer.objectIsBroken, hammer.isEquipped, hammer.durabilityAmount));
        // Equipping a broken thing is asked for and must have no effect; the same call works once
        // it is mended.
        bag.equipObjectByName("Sledgehammer");
        Assert.False(hammer.isEquipped);

        bag.tryToPickUpObjectByName("Iron Bar", 1);
        Play("at -11 0 15.6 270\nwait .6\nkey E\nwait 1.5\nclick \"What you have\"\nwait .3\nclick \"Sledgehammer\"\nwait .3\nclick \"Repair it\"\nwait .3");
        // The hammer has its 400 back, and the one bar is used up, hence -1.
        Assert.Equal((false, 400, -1), (hammer.objectIsBroken, hammer.durabilityAmount, bag.getInventoryObjectAmountByName("Iron Bar")));
        bag.equipObjectByName("Sledgehammer");
        Assert.True(hammer.isEquipped);
    }

    [Fact]
    public void Whoever_is_struck_looks_up_from_his_list()
    {
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        Play("key Insert\nwait .5");
        Assert.True(player.mainCraftingUISystem.menuOpened);
        // An empty object serves as the enemy: all the call needs here is somebody whom the blow
        // comes from.
        applyDamage.checkToDamageQorvelCharacterExternally(12, player.SceneObject, Add(new("Enemy")));
        Run(.2f);
        // Both have to be false: a list that shut but left the controller in its menu state would
        // still hold him.
        Assert.Equal((false, false), (player.mainCraftingUISystem.menuOpened, player.mainPlayerController.playerMenuActive));
    }

    /// <summary>
    /// The cable is laid once from the lamp at z 20 to the generator at 22 and once the other way
    /// round, so neither end may matter.
    /// </summary>
    [Theory, InlineData(20, 22), InlineData(22, 20)]
    public void A_lamp_shines_as_long_as_a_cable_leads_to_it(int from, int to)
    {
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        foreach (string thing in (string[])["Work Lamp", "Generator"]) player.mainInventoryManager.tryToPickUpObjectByName(thing, 1);
        // In building mode each click puts down the next thing, so the lamp comes to stand at z 20
        // and the generator at z 22.
        Play("key F10\nwait .5\nat -5 0 20 90\nwait .5\nkey Mouse0\nwait .5\nat -5 0 22 90\nwait .5\nkey Mouse0\nwait .5");
        Assert.Equal(2, Scenes.FindAll<craftedObjectPlacedHelper>().Count(placed => placed.objectPlaced));
        // There are stations that stand in the scene or serve as patterns; the one wanted here is
        // marked as placed.
        var lamp = Scenes.FindAll<simpleDeviceStationSystem>().Find(station => station.SceneObject.Get<craftedObjectPlacedHelper>().objectPlaced);

        // K is pressed at one end and then at the other; the look goes to a height of .25 to meet
        // each thing.
        Play($"at -3 0 {from} 90\nlook -.7 .25 {from}\nwait .2\nkey K\nwait .3\nat -3 0 {to} 90\nlook -.7 .25 {to}\nwait .3\nkey K\nwait .3");
        Assert.True(lamp.GetBelow<Light>() is { ActiveAndEnabled: true });

        Play("key L\nwait .3");
        // Once the cable is gone, no light is found below the lamp at all, rather than one that is
        // merely dark.
        Assert.Null(lamp.GetBelow<Light>());

        Play("key Mouse1\nwait .4\nkey F10\nwait .3");
        // He still stands before the end he went to last, and takes that one back: with `to` at 20
        // it is the lamp, with 22 the generator.
        Assert.Equal(1, player.mainInventoryManager.getInventoryObjectAmountByName(to == 20 ? "Work Lamp" : "Generator"));
    }

    [Fact]
    public void Nothing_is_put_into_walls_onto_people_or_into_the_air_and_nothing_is_pulled_from_under_another()
    {
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        var bag = player.mainInventoryManager;
        // The call gives the number it found room for, so this makes sure both crates are there
        // before they are counted down.
        Assert.Equal(2, bag.tryToPickUpObjectByName("Crate", 2));
        // Turns the bag's -1 for none into 0, so that the steps below read 2, 1, 0.
        int Left() => Math.Max(0, bag.getInventoryObjectAmountByName("Crate"));

        // there is half a foot of ground before the furnace
        Play("at -11 0 11.4 270\nkey F10\nwait .5\nlook -12.72 0 11.4\nwait .2\nkey Mouse0\nwait .3");
        // Refused before the furnace, the crate stays in the bag.
        Assert.Equal(2, Left());
        Play("at -10 0 20 90\nlook -7.5 0 20\nwait .3\nkey Mouse0\nwait .4");
        Assert.Equal(1, Left());
        // Only one crate is down at this point, so whatever is marked as placed is the lower one.
        var lower = Scenes.FindAll<craftedObjectPlacedHelper>().Find(placed => placed.objectPlaced);
        // Aims at about the top of the first crate, so that the second is put onto it.
        Look(.44f);
        Play("key Mouse0\nwait .4");
        Assert.Equal(0, Left());
        var upper = Scenes.FindAll<craftedObjectPlacedHelper>().Find(placed => placed.objectPlaced && placed != lower);
        // A gap of .3 to .5 between the two shows that the second stands on the first and not
        // beside it.
        Assert.InRange(upper.Transform.Position.Y - lower.Transform.Position.Y, .3f, .5f);

        Look(.1f);
        Play("key Mouse1\nwait .3");
        // The lower crate bears the upper one and can't be taken: nothing comes back and it still
        // exists.
        Assert.Equal((0, false), (Left(), lower.IsDestroyed));
        Look(.7f);
        Play("key Mouse1\nwait .3");
        // Aimed higher, the same key takes the upper crate, and the lower one is left standing.
        Assert.Equal((1, false), (Left(), lower.IsDestroyed));

        // Looks at the middle of the lower crate at the given height; the invariant format keeps
        // the decimal point whatever the machine's language.
        void Look(float high) =>
            Play(FormattableString.Invariant($"look {lower.Transform.Position.X:0.##} {high:0.##} {lower.Transform.Position.Z:0.##}\nwait .3"));
    }

    [Fact]
    public void What_may_go_bears_only_what_is_fastened_to_it()
    {
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        player.mainInventoryManager.tryToPickUpObjectByName("Crate", 1);
        Body raft = new() { Mass = 300 };
        // The raft is .3 high around .15, so its top is at .3, where the look below goes.
        Add(new("Raft") { Position = new(-7.5f, .15f, 20), Parts = [new BoxCollider { Size = new(2, .3f, 2) }, raft] });
        Play("at -10 0 20 90\nkey F10\nwait .5\nlook -7.5 .3 20\nwait .3\nkey Mouse0\nwait .4");
        // A body that can move is no ground to simply put things on, so the click leaves the crate
        // in the bag.
        Assert.Equal(1, player.mainInventoryManager.getInventoryObjectAmountByName("Crate"));
        // nothing holds it yet
        player.mainCraftingSystem.mainCraftingPlacementSystem.inputConfirmToAttachObjectToSurfaceDetected();
        Assert.Equal(1, player.mainInventoryManager.getInventoryObjectAmountByName("Crate"));
        // Lets the crate's blueprint be fastened to ground layers; `Single` throws if there isn't
        // exactly one blueprint of that name.
        player.mainCraftingUISystem.getCraftingBlueprintInfoTemplateDataList().SelectMany(static kind => kind.craftingBlueprintInfoTemplateList)
            .Single(static made => made.Name == "Crate").layerMaskToAttachObject = GameLayers.Ground;
        player.mainCraftingSystem.mainCraftingPlacementSystem.inputConfirmToAttachObjectToSurfaceDetected();
        var crate = Scenes.FindAll<craftedObjectPlacedHelper>().Single(static placed => placed.objectPlaced).Transform;
        float high = crate.Position.Y;
        // The raft is lifted by one and the crate read at once, with no time run in between: it
        // must be tied to the raft and not fall or be pushed after it.
        raft.Transform.Position += Vector3.UnitY;
        Assert.Equal(high + 1, crate.Position.Y, .01f);
    }

    /// <summary>He looks over it: it stands at the end of his reach.</summary>
    [Fact]
    public void What_has_just_been_put_down_can_be_taken_back_from_there()
    {
        var bag = Scenes.Find<GuidedTour>().Get<playerComponentsManager>().mainInventoryManager;
        bag.tryToPickUpObjectByName("Crate", 1);
        Play("at -8 0 20 60\nkey F10\nwait .5\nkey Mouse0\nwait .4");
        // The only crate has left the bag, so it has been put down.
        Assert.Equal(-1, bag.getInventoryObjectAmountByName("Crate"));
        Play("key Mouse1\nwait .4");
        Assert.Equal(1, bag.getInventoryObjectAmountByName("Crate"));
    }

    /// <summary>He may stack crates in the gap that he came through, as long as he can jump over them.</summary>
    [Fact]
    public void Nobody_walls_himself_in()
    {
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        var bag = player.mainInventoryManager;
        Assert.Equal(2, bag.tryToPickUpObjectByName("Crate", 2));
        // Four sides of a room around him, each given as x, z, width and depth. The side at x -8.4
        // is in two pieces, from 18.6 to 19.6 and from 20.4 to 21.4, which leaves a gap .8 wide at
        // z 20 as the only way out.
        foreach (var (x, z, wide, deep) in new[]
        {
            (-11.2f, 20f, .2f, 2.8f), (-9.8f, 21.4f, 3f, .2f), (-9.8f, 18.6f, 3f, .2f), (-8.4f, 20.9f, .2f, 1f), (-8.4f, 19.1f, .2f, 1f)
        })
            Add(new("Wall") { Position = new(x, 1, z), Parts = [new BoxCollider { Size = new(wide, 2, deep) }] });
        Play("at -10 0 20 90\nkey F10\nwait .5\nlook -8.4 0 20\nwait .3\nkey Mouse0\nwait .4");
        Play("look -8.4 .42 20\nwait .3\nkey Mouse0\nwait .4");
        // Two crates in the gap are allowed, since he can still get over them.
        Assert.Equal(2, Placed());
        Assert.Equal(1, bag.tryToPickUpObjectByName("Crate", 1));
        Play("key Tab\nwait .3\nlook -8.4 .84 20\nwait .3");
        // The third would fit where he looks, so when the click below does nothing, it is for the
        // sake of his way out and not for want of room.
        Assert.True(player.mainCraftingSystem.mainCraftingPlacementSystem.objectFits);
        Play("key Mouse0\nwait .4");
        // The third would close the gap, so the count stays at two.
        Assert.Equal(2, Placed());

        // from outside it is nobody's only way
        Play("at -6.5 0 20 270\nwait .3\nlook -8.4 .84 20\nwait .3\nkey Mouse0\nwait .4");
        // The same place and the same crate, but he stands outside the room now, and it is put
        // down.
        Assert.Equal(3, Placed());

        static int Placed() => Scenes.FindAll<craftedObjectPlacedHelper>().Count(placed => placed.objectPlaced);
    }

    [Fact]
    public void Whoever_dies_over_his_work_or_while_he_builds_comes_back_with_free_hands_and_all_his_things()
    {
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        foreach (var (thing, amount) in new[] { ("Iron Bar", 4), ("Plank", 4), ("Crate", 1) })
            player.mainInventoryManager.tryToPickUpObjectByName(thing, amount);
        // Stops one second after the cleaver is begun, so death finds him at the bench with the
        // list open.
        Play("at -11.6 0 15.6 270\nwait .4\nkey E\nwait .8\nclick \"Weapons\"\nwait .2\nclick \"Cleaver\"\nwait .2\nclick \"Make it\"\nwait 1");
        Assert.True(player.mainCraftingUISystem.menuOpened);

        applyDamage.killCharacter(player.SceneObject);
        Run(12);
        Assert.Equal((false, false, false), (player.mainCraftingUISystem.menuOpened, player.mainCraftingUISystem.menuOpenedFromWorkbench,
            player.mainPlayerController.isDead));
        // Of four bars and four planks, two bars and one plank are spent, and the cleaver is his:
        // he neither loses what he paid nor what he paid for.
        Assert.Equal((1, 2, 3), (player.mainInventoryManager.getInventoryObjectAmountByName("Cleaver"),
            player.mainInventoryManager.getInventoryObjectAmountByName("Iron Bar"), player.mainInventoryManager.getInventoryObjectAmountByName("Plank")));

        // before the bench nobody builds
        Play("key F10\nwait .5");
        Assert.False(player.mainCraftingSystem.IsPlacing);
        Play("at -8 0 15.6 90\nwait .3\nkey F10\nwait .5");
        Assert.True(player.mainCraftingSystem.IsPlacing);
        applyDamage.killCharacter(player.SceneObject);
        Run(1);
        // Building ends with death itself, a second later, and not only when he is back.
        Assert.False(player.mainCraftingSystem.IsPlacing);
        Run(11);
        var told = Play("key W 1\ntell");
        // After the second return he walks, and the report must not say that anything holds him.
        Assert.DoesNotContain("held by", told[^1]);
    }

    [Fact]
    public void Whoever_gets_into_a_car_builds_no_longer()
    {
        // The constructor has already loaded the workshop; this puts a scene with cars and
        // building in its place, so the player has to be looked up after the load.
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Drivers who build", () => Yard.Build(new Crafting(), new Driving(), new HollowHunt.Belongings(), new Carrying(),
            new FireWeapons(), new CloseCombat(), new MeleeWeapons(), new Looks())));
        Scenes.Load(0);
        Run(.6f);
        var player = Scenes.Find<GuidedTour>().Get<playerComponentsManager>();
        player.mainInventoryManager.tryToPickUpObjectByName("Crate", 1);
        var car = Estate.Make();
        car.Transform.Position = new(1, .1f, 22);
        Add(car);
        Play("at -.9 0 22 90\nwait .5\nkey F10\nwait .4");
        Assert.True(player.mainCraftingSystem.IsPlacing);

        // Puts him at the wheel without the walk to the door; he counts as driving only some time
        // later, hence the wait.
        car.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(player.SceneObject);
        RunUntil(() => player.mainPlayerController.driving, 6);
        Run(.1f);
        Assert.Equal((true, false), (player.mainPlayerController.driving, player.mainCraftingSystem.IsPlacing));
        // What he was about to build was never put down, so it must still be in the bag.
        Assert.Equal(1, player.mainInventoryManager.getInventoryObjectAmountByName("Crate"));
    }

    /// <summary>
    /// Joins the steps without a line break at the end, as the scripts they are put into bring
    /// their own.
    /// </summary>
    static string Again(string steps, int times) => string.Join('\n', Enumerable.Repeat(steps, times));
}
