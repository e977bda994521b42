/*
 * Works the wheels of abilities and powers, their editing pages and the cross through simulated
 * mouse, keys, gamepad and fingers. The constructor builds a yard and picks the player in it. The
 * tests read where an icon lies with PlaceOf, go there with PointAt or Drag, and then compare what
 * the interface shows with what the ability and power systems hold. Pages are opened by a key and
 * given a moment before anything is pointed at, since the places are read from the icons as they
 * lie then.
 */
namespace HollowHunt.Tests;

/// <summary>The wheels of abilities and powers, and the cross beside them, as hands use them.</summary>
public class GiftWheelTests : SceneTest
{
    playerComponentsManager who;

    playerAbilitiesSystem Abilities => who.mainPlayerAbilitiesSystem;
    playerAbilitiesUISystem Wheel => Abilities.mainPlayerAbilitiesUISystem;
    powersListManager Powers => who.mainOtherPowers.powersManager;

    public GiftWheelTests()
    {
        foreach (var part in Yard.Build(new HollowHunt.Powers(), new SlowMotion(), new Driving())) Add(part);
        Run(1);
        // The yard may hold other casting hands, so the one that no AI uses leads to the player.
        who = Scenes.FindAll<CastingHand>().Find(hand => !hand.powers.usedByAI).Get<playerComponentsManager>();
    }

    /// <summary>
    /// The place holds for the moment it is read. Whoever scrolls or moves slots has to ask again,
    /// as the tests do after each scroll.
    /// </summary>
    static Vector2 PlaceOf(Image picture) => new(picture.Transform.Position.X, picture.Transform.Position.Y);

    static void PointAt(Vector2 place)
    {
        // The mouse takes the way from the middle of the screen, the pointer the place itself: on
        // a screen 1920 wide, x = 120 becomes -840 for the first and stays 120 for the second. The
        // short run lets the interface take notice before the next step.
        Devices.MoveMouse(place - Screen.Size / 2);
        Devices.PointAt(place);
        Run(.05f);
    }

    /// <summary>
    /// The pointer stops halfway with the button down, so the interface sees a movement between
    /// press and release. The release comes last, over the goal, and decides where the thing falls.
    /// </summary>
    static void Drag(Vector2 from, Vector2 to)
    {
        PointAt(from);
        Devices.Press(KeyCode.Mouse0);
        Run(.1f);
        PointAt((from + to) / 2);
        PointAt(to);
        Devices.Release(KeyCode.Mouse0);
        Run(.1f);
    }

    [Fact]
    public void Whoever_sits_at_a_wheel_sees_no_powers_that_he_can_not_use_there()
    {
        Add(Vehicles.Make("Cricket")).Transform.Position = who.Transform.Position + new Vector3(0, .1f, 2);
        Run(1);
        var shown = who.mainOtherPowers.powersInfoPanel;
        // The panel is there and fully visible before he gets in. Later its opacity alone tells
        // whether it is hidden, 0 at the wheel and 1 after he has left it.
        Assert.Equal((true, 1f), (shown.ActiveInScene, shown.Get<CanvasGroup>().Opacity));
        Tap(KeyCode.E);
        RunUntil(() => who.mainPlayerController.driving, 4);
        Run(.1f);
        Assert.Equal(0, shown.Get<CanvasGroup>().Opacity);
        Run(2);
        Tap(KeyCode.E);
        RunUntil(() => !who.mainPlayerController.driving, 4);
        Run(.1f);
        Assert.Equal(1, shown.Get<CanvasGroup>().Opacity);
    }

    [Fact]
    public void What_is_pointed_at_is_chosen_as_the_key_comes_up_and_lies_where_the_cross_was_pressed()
    {
        var wanted = Gifts.Abilities[3].Name;
        Devices.Press(KeyCode.Tab);
        Run(.1f);
        Assert.True(Wheel.selectingAbility && Time.Scale < .5f);
        PointAt(PlaceOf(Wheel.abilitySlotInfoList.Find(slot => slot.Name == wanted).abilityIcon));
        // With the wheel still open, 9 puts the ability pointed at onto the cross. The keys 7, 8,
        // 9 and 0 stand for the places 0 to 3, hence index 2 below. It must not choose the ability
        // yet: that happens when Tab comes up.
        Tap(KeyCode.Alpha9);
        Assert.NotEqual(wanted, Abilities.currentAbilityName);
        Devices.Release(KeyCode.Tab);
        Run(.1f);
        Assert.Equal((wanted, false, 1), (Abilities.currentAbilityName, Wheel.selectingAbility, Time.Scale));
        Assert.Equal(wanted, Wheel.dpadIconInfoList[2].abilityName);

        // its key uses what lies there, whatever is chosen
        float energy = who.mainOtherPowers.getCurrentEnergyAmount();
        int repulsion = Wheel.getDpadIconInfoListIndexByAbilityName(Gifts.Abilities[0].Name);
        // The index of the ability on the cross picks its key, for instance 1 gives 8. If it lay
        // nowhere on the cross, the index of -1 would end the test here.
        Tap(new[] { KeyCode.Alpha7, KeyCode.Alpha8, KeyCode.Alpha9, KeyCode.Alpha0 }[repulsion]);
        // The ability chosen is still the one from the wheel, so a loss of more than 10 energy and
        // a running cooldown show that the key used the other one directly.
        Assert.True(who.mainOtherPowers.getCurrentEnergyAmount() < energy - 10);
        Assert.True(Abilities.getAbilityByName(Gifts.Abilities[0].Name).coolDownInProcess);
    }

    [Fact]
    public void Powers_are_dragged_off_the_wheel_and_onto_it()
    {
        var (first, second) = (Powers.powerSlotInfoList[0], Powers.powerSlotInfoList[1]);
        // The names are kept as text before the dragging, because the slots stay the same objects
        // while their content changes.
        var (spark, other) = (first.Name, second.Name);
        Tap(KeyCode.L);
        Run(.3f);
        Assert.True(Powers.editingPowers);
        Drag(PlaceOf(first.powerIcon), new(120, 80));
        // The first slot is empty, its neighbour keeps its power, and the power taken away may no
        // longer be the chosen one.
        Assert.Equal((null, other), (first.powerInfo, second.Name));
        Assert.NotEqual(spark, who.mainOtherPowers.currentPowerName);

        // from place to place: what lay there leaves the wheel
        Drag(PlaceOf(second.powerIcon), PlaceOf(Powers.powerSlotInfoList[2].powerIcon));
        Assert.Equal((null, other), (second.powerInfo, Powers.powerSlotInfoList[2].Name));
        Tap(KeyCode.Escape);
        Run(.3f);
        Assert.False(Powers.editingPowers || who.mainPlayerController.playerMenuActive);
        // Key 3 belongs to slot index 2, so it must now choose the power that was dragged there.
        Tap(KeyCode.Alpha3);
        Assert.Equal(other, who.mainOtherPowers.currentPowerName);
    }

    [Fact]
    public void Whoever_empties_the_wheel_finds_all_in_the_list_beside_it_and_no_next_power()
    {
        Tap(KeyCode.L);
        Run(.3f);
        // A click on a power on the wheel takes it off, so after this loop no slot is left to go
        // on to.
        foreach (var slot in Powers.powerSlotInfoList)
        {
            PointAt(PlaceOf(slot.powerIcon));
            Tap(KeyCode.Mouse0);
        }
        // Both ways to the next power have to come to an end on an empty wheel and leave an empty
        // name, not search on for a slot that isn't there.
        who.mainOtherPowers.inputNextOrPreviousPowerByButton(true);
        who.mainOtherPowers.chooseNextPower();
        Assert.Equal("", who.mainOtherPowers.currentPowerName);

        // the last one is there as long as the list isn't scrolled back
        var last = Powers.powersListContent.Children[^1].SceneObject.Get<powerSlotElement>().slotInfo;
        // After 30 notches up the last entry is out of sight, and a click at its place must not
        // assign it. After 30 down it is in sight and the same click does, hence the expected
        // notches < 0.
        foreach (int notches in (int[])[30, -30])
        {
            // The pointer has to be over the list for the scrolling to reach it. The entry's place
            // is read again afterwards, since it has moved.
            PointAt(new(260, 400));
            Devices.Scroll(notches);
            Run(.5f);
            PointAt(PlaceOf(last.powerIcon));
            Tap(KeyCode.Mouse0);
            Assert.Equal(notches < 0, last.powerInfo.powerAssigned);
        }

        // whoever goes on by keys sees what he has just moved
        Assert.Equal(last.powerInfo.Name, Interface.Selected.GetAbove<powerSlotElement>().slotInfo.Name);
        // The power lies on the wheel now, so Return takes it off, puts it back and takes it off
        // again. The selection must go along each time, or the next Return would move something
        // else.
        foreach (bool onWheel in (bool[])[false, true, false])
        {
            Play("key Return\nwait .3");
            Assert.Equal((onWheel, last.powerInfo.Name), (last.powerInfo.powerAssigned, Interface.Selected.GetAbove<powerSlotElement>().slotInfo.Name));
        }
        PointAt(PlaceOf(last.powerIcon));
        Tap(KeyCode.Mouse0);
        Assert.True(last.powerInfo.powerAssigned);
    }

    [Fact]
    public void A_power_that_was_lost_for_a_while_finds_room_though_another_one_has_its_place()
    {
        var places = Powers.powerSlotInfoList;
        string lost = places[1].Name;
        // The power is lost while it has slot 1, and another is dragged there from slot 4 before
        // it returns. It must then take some free slot and push nobody out.
        who.mainOtherPowers.disableRegularPowerListElement(lost);
        Tap(KeyCode.L);
        Run(.3f);
        Drag(PlaceOf(places[4].powerIcon), PlaceOf(places[1].powerIcon));
        Tap(KeyCode.Escape);
        who.mainOtherPowers.enableRegularPowerListElement(lost);
        // Both sides are sorted and empty slots left out, so the place of a power doesn't count,
        // but one that is missing or there twice does.
        Assert.Equal(Gifts.Powers.Select(static power => power.Name).Order(), places.Select(static slot => slot.Name).Where(static name => name != "").Order());
    }

    [Fact]
    public void An_ability_that_is_dragged_off_the_wheel_leaves_the_cross_and_comes_back_by_a_click()
    {
        var name = Gifts.Abilities[1].Name;
        var slot = Wheel.abilitySlotInfoList.Find(slot => slot.Name == name);
        Assert.True(Wheel.getDpadIconInfoListIndexByAbilityName(name) >= 0);
        Tap(KeyCode.K);
        Run(.3f);
        var editor = who.SceneObject.Get<playerAbilitiesUIEditorSystem>();
        Drag(PlaceOf(slot.abilityIcon), new(120, 80));
        // An index of -1 means that the ability is nowhere on the cross: leaving the wheel takes
        // it from there too.
        Assert.Equal((false, -1), (slot.slotActive, Wheel.getDpadIconInfoListIndexByAbilityName(name)));

        var entry = editor.abilitySlotInfoList.Find(entry => entry.Name == name);
        Assert.True(entry.slot.Active);
        PointAt(PlaceOf(entry.abilityIcon));
        Tap(KeyCode.Mouse0);
        // One click undoes all of it: the slot is filled, the entry in the list is hidden, and the
        // ability has a place on the cross again, whichever that is.
        Assert.True(slot.slotActive && !entry.slot.Active && Wheel.getDpadIconInfoListIndexByAbilityName(name) >= 0);
    }

    [Fact]
    public void Whoever_chooses_goes_on_to_the_page_where_a_gamepad_puts_things_off_the_wheel_and_back()
    {
        Devices.Connect(1, "Gamepad");
        Run(1.1f);
        var editor = who.SceneObject.Get<playerAbilitiesUIEditorSystem>();
        // The page is opened while Tab still holds the wheel open, and Tab comes up afterwards.
        // The wheel must be closed by then, the page open, and time back at 1 from its slow pace.
        Devices.Press(KeyCode.Tab);
        Run(.2f);
        Tap(KeyCode.K);
        Devices.Release(KeyCode.Tab);
        Run(.2f);
        Assert.Equal((false, true, 1), (Wheel.selectingAbility, editor.abilitiesUIEditorActive, Time.Scale));

        // Button down and button up each get a tenth of a second, so that both are noticed and two
        // presses in a row don't run into one.
        void Press(GamepadButton button)
        {
            Devices.Press(1, button);
            Run(.1f);
            Devices.Release(1, button);
            Run(.1f);
        }
        // The cross is pushed and brought back to 0, which makes one step of the selection and
        // keeps it from wandering on.
        Devices.Move(1, GamepadAxis.CrossX, 1);
        Run(.1f);
        Devices.Move(1, GamepadAxis.CrossX, 0);
        Run(.1f);
        var shown = Interface.Selected.GetAbove<abilitySlotElement>().slotInfo.Name;
        // the same button again and again: it follows what it moves
        foreach (bool onWheel in (bool[])[false, true, false])
        {
            // A takes the shown ability off the wheel, back on and off again. The selection is
            // compared by name each time, because it has to move between wheel and list with the
            // ability.
            Press(GamepadButton.A);
            Assert.Equal((onWheel, shown),
                (Abilities.getAbilityByName(shown).abilityCanBeShownOnWheelSelection, Interface.Selected.GetAbove<abilitySlotElement>().slotInfo.Name));
        }
        Press(GamepadButton.B);
        Assert.False(editor.abilitiesUIEditorActive || who.mainPlayerController.playerMenuActive);
    }

    [Fact]
    public void The_key_beside_an_ability_is_that_of_what_he_has_in_his_hands()
    {
        Assert.Equal("Q", Wheel.currentAbilityInputText.Text);
        Devices.Connect(1, "Gamepad");
        Run(1.1f);
        // The label is read after a button of the gamepad was pressed, since it shows the key of
        // the device in use: Q for the keyboard, RB for the gamepad.
        Devices.Press(1, GamepadButton.B);
        Run(.1f);
        Devices.Release(1, GamepadButton.B);
        Run(.1f);
        Assert.Equal("RB", Wheel.currentAbilityInputText.Text);
    }

    [Fact]
    public void There_is_room_for_each_name_and_for_what_it_does_in_every_language()
    {
        Add(Languages.Make());
        RunFrame();
        var gifts = Abilities.abilityInfoList.Select(static one => (one.Name, Told: one.abilityDescription))
            .Concat(Gifts.Powers.Select(static one => (one.Name, one.Told))).ToArray();
        // The pages are closed here, so inactive ones are searched as well. The labels beside the
        // wheel are added as one more pair of name and description.
        var places = Scenes.FindAll<PointedGift>(inactiveToo: true).Select(static page => (page.name, page.says))
            .Append((Wheel.currentAbilityNameText, Wheel.abilityDescriptionText)).ToArray();
        List<string> cramped = [];
        for (int language = 0; language < Languages.All.Length; language++)
        {
            Languages.Choose(language);
            foreach (var gift in gifts)
                foreach (var place in places)
                    foreach (var (label, text) in ((Label, string)[])[(place.Item1, gift.Name), (place.Item2, gift.Told)])
                    {
                        label.Text = text;
                        var room = label.Get<Pane>().Rect;
                        // The text is wrapped to the width of its pane, and the height that
                        // results must fit. Misfits are gathered, so that one run names them all
                        // with their measures.
                        if (label.Measure(room.Width).Y > room.Height) cramped.Add($"{label.Shown}: {label.Measure(room.Width).Y} of {room.Height}");
                    }
        }
        Assert.True(cramped.Count == 0, string.Join('\n', cramped));
    }

    [Fact]
    public void A_second_finger_takes_nothing_from_the_first()
    {
        var slot = Powers.powerSlotInfoList[0];
        Tap(KeyCode.L);
        Run(.3f);
        var (from, aside) = (PlaceOf(slot.powerIcon), new Vector2(120, 80));
        // The first finger draws the power aside, the second taps where it lay, and then the first
        // lets go. The slot must end empty: the tap may neither break off the drag nor put the
        // power back. A frame runs after each step, so they are seen one by one.
        foreach (var (finger, phase, place) in ((int, TouchPhase, Vector2)[])
            [(0, TouchPhase.Began, from), (0, TouchPhase.Moved, aside), (1, TouchPhase.Began, from), (1, TouchPhase.Ended, from), (0, TouchPhase.Ended, aside)])
        {
            Devices.Touch(finger, phase, place);
            RunFrame();
        }
        Assert.Null(slot.powerInfo);
    }

    [Fact]
    public void All_that_he_has_lies_on_its_wheel()
    {
        Assert.All(Abilities.abilityInfoList.Where(one => one is { abilityEnabled: true, abilityVisibleOnWheelSelection: true }),
            one => Assert.True(one.abilityCanBeShownOnWheelSelection));
        Assert.All(who.mainOtherPowers.shootsettings.powersList, power => Assert.True(power.powerAssigned));
        // beyond the sixth, the numbers use abilities
        Tap(KeyCode.Alpha7);
        Assert.Equal(Gifts.Powers[0].Name, who.mainOtherPowers.currentPowerName);
    }

    [Fact]
    public void A_finger_wipes_to_the_next_power_and_presses_an_ability()
    {
        who.mainPauseManager.enableOrDisableTouchControlsOutOfPauseMenu(true);
        who.mainPauseManager.showOrHideCursor(true);
        Run(.1f);
        var power = PlaceOf(who.mainOtherPowers.shootsettings.selectedPowerHud);
        // A wipe of 90 to the left goes one power on, from index 0 to 1.
        Drag(power, power - new Vector2(90, 0));
        Assert.Equal(Gifts.Powers[1].Name, who.mainOtherPowers.currentPowerName);

        float energy = who.mainOtherPowers.getCurrentEnergyAmount();
        int repulsion = Wheel.getDpadIconInfoListIndexByAbilityName(Gifts.Abilities[0].Name);
        // The icon on the cross does what its key does, so the loss of energy proves the use here
        // too.
        PointAt(PlaceOf(Wheel.dpadIconInfoList[repulsion].icon));
        Tap(KeyCode.Mouse0);
        Assert.True(who.mainOtherPowers.getCurrentEnergyAmount() < energy - 10);
    }
}
