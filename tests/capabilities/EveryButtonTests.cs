/*
 * Brings a player with a gamepad into one state after another, such as free hands, gun, bow,
 * ladder, water and flight, and checks in each that the buttons and keys of the guide do what it
 * says. Begin loads a scene, connects the gamepad and sets the fields which everything else uses.
 * Press and InSecondRow work the buttons as a player would, the latter with the left bumper held.
 * AssertAllAnswer then swaps the actions for listeners, presses everything that counts in the
 * present state, and puts the actions back.
 */
using static Qorvel.inputManager;

namespace HollowHunt.Tests;

/// <summary>A player with nothing but a gamepad: whatever the guide tells of is done by the button that stands before it.</summary>
public class EveryButtonTests : SceneTest
{
    const int Pad = 1;

    /// <summary>
    /// Set by Begin, so a test must call that before it uses anything else here.
    /// </summary>
    playerComponentsManager who;
    playerInputManager player;
    inputManager table;

    void Begin(SceneRecipe scene)
    {
        Scenes.BuildList.Add(EveryScene.Complete(scene));
        Scenes.Load(scene.Name);
        Devices.Connect(Pad, "Gamepad");
        Run(1.1f);
        // Scenes differ in what they contain: the player is found by his input panel, or else by
        // the guided tour.
        player = Scenes.Find<playerInputPanelSystem>()?.Get<playerInputManager>() ?? Scenes.Find<GuidedTour>().Get<playerInputManager>();
        (who, table) = (player.Get<playerComponentsManager>(), inputManager.Instance);
    }

    static void Hold(joystickButtons button, bool down) => PadButtons.Hold(Pad, button, down);

    /// <summary>Presses each button and each key that the guide names now, and looks who answers. Nothing is done meanwhile, so nothing changes.</summary>
    void AssertAllAnswer(string state, While now)
    {
        // Makes sure that the steps before have really led to the state; otherwise the wrong set
        // of buttons would be tried.
        Assert.True((player.Now & now) != 0, $"not {state}, but {player.Now}");
        List<string> answers = [], silent = [];
        var actions = player.multiAxesList.SelectMany(group => group.axes).ToList();
        // The real events are kept here and replaced by ones that note a name. So a press draws no
        // gun and opens no menu, and the state stays the same for the whole list.
        var before = actions.ConvertAll(action => action.buttonEvent);
        foreach (var action in actions)
        {
            action.buttonEvent = new();
            action.buttonEvent.AddListener(() => answers.Add(action.Name));
        }
        foreach (var action in table.multiAxesList.SelectMany(group => group.axes))
        {
            // Skips what needs no button and what this player does not have.
            if (action.NeedsNoButton || !actions.Exists(done => done.Name == action.Name)) continue;

            // The bits for the two rows are taken out of the present state, because they depend on
            // whether the bumper is held. The action itself says below which row it wants.
            if (action.joystickButton != joystickButtons.None && action.ButtonDuring.Meets(player.Now & ~While.EitherRow))
            {
                // True if the action belongs to the second row alone; one that counts in both rows
                // is tried without the bumper.
                bool second = (action.ButtonDuring & While.EitherRow) == While.WithBumper;
                if (second) Hold(table.secondRowButton, true);
                // The bumper has to be down for a frame before the button, or the button would
                // still be read as one of the first row.
                if (second) RunFrame();
                Answers(action, $"{table.getButtonKey(action.Name)}", () => Hold(action.joystickButton, true), () => Hold(action.joystickButton, false));
                Hold(table.secondRowButton, false);
                RunFrame();
            }
            // Keys follow During and buttons ButtonDuring, so an action may be tried by one and
            // not by the other.
            if (action.key != KeyCode.None && action.During.Meets(player.Now))
                Answers(action, $"{action.key}", () => Devices.Press(action.key), () => Devices.Release(action.key));
        }
        // what has no button now is chosen by the cross, and done when the bumper comes up
        Hold(joystickButtons.LeftBumper, true);
        RunFrame();
        Hold(joystickButtons.BottomDPadY, true);
        RunFrame();
        Hold(joystickButtons.BottomDPadY, false);
        RunFrame();
        // Forgets what the cross itself set off, so that what follows counts only the release of
        // the bumper.
        answers.Clear();
        Hold(joystickButtons.LeftBumper, false);
        Run(.1f);
        if (!answers.Exists(name => name is not ("Choose a gun" or "Pull it near"))) silent.Add("nothing that has no button can be chosen");

        for (int i = 0; i < actions.Count; i++) actions[i].buttonEvent = before[i];
        Assert.True(silent.Count == 0, $"{state}:\n{string.Join('\n', silent)}");

        void Answers(inputManager.Axes action, string by, Action press, Action release)
        {
            answers.Clear();
            press();
            RunFrame();
            release();
            // what a click holds is over once the stick has rested
            Run(action.IsHeldByClick ? .3f : .01f);
            // An action passes if its own name was noted and no other. The two names left out here
            // may come along with any press. In the message, nothing after the colon means that no
            // other action answered, so the expected one was silent.
            var others = answers.Distinct().Where(name => name != action.Name && name != "Choose a gun" && name != "Pull it near").ToList();
            if (!answers.Contains(action.Name) || others.Count > 0) silent.Add($"{by} for {action.Name}: {string.Join(", ", others)}");
        }
    }

    /// <summary>
    /// The order matters: bumper down, a frame, the button down and up, and then the bumper up. The
    /// long pause at the end leaves time for weapons to be drawn or put away.
    /// </summary>
    static void InSecondRow(joystickButtons button, float after = 1.6f)
    {
        Hold(joystickButtons.LeftBumper, true);
        RunFrame();
        Hold(button, true);
        Run(.1f);
        Hold(button, false);
        RunFrame();
        Hold(joystickButtons.LeftBumper, false);
        Run(after);
    }

    static void Press(joystickButtons button, float seconds = .1f, float after = 1.2f)
    {
        Hold(button, true);
        Run(seconds);
        Hold(button, false);
        Run(after);
    }

    /// <summary>Steps up to something in a corner and looks at it.</summary>
    void StandBefore(Exhibit exhibit, Vector3 place, float away)
    {
        // Compared by type, as callers pass a new exhibit and not the one that stands in the
        // scene.
        var corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit.GetType() == exhibit.GetType()).Transform;
        // Stands back from the thing along the corner's forward direction, so that he faces it
        // squarely.
        who.Transform.SetPose((place - corner.Forward * away).WithY(.1f), corner.Rotation);
        who.mainPlayerController.playerCameraGameObject.Transform.Rotation = corner.Rotation;
        // The angle comes from the difference between a height of 1.7 and the thing, over the
        // distance: a thing at height .7 and 1 away gives 45 degrees.
        who.mainPlayerCamera.setLookAngleValue(new(0, MathF.Atan((1.7f - place.Y) / away) * Maths.Degrees));
        Run(.4f);
    }

    [Fact]
    public void Who_has_learnt_all_that_the_village_teaches_finds_it_on_the_buttons_of_every_other_place()
    {
        Begin(VillageByDay.Recipe);
        foreach (var skill in who.mainPlayerSkillsSystem.skillCategoryInfoList.Find(tree => tree.Name == Learning.Tree).skillInfoList.ToList())
            Learning.Learn(who.SceneObject, skill.Name);
        Run(1);
        AssertAllAnswer("with free hands", While.FreeHands);
        // With free hands the right trigger raises the fists, which leads to the next state.
        Press(joystickButtons.RightTrigger, after: .3f);
        AssertAllAnswer("with his fists", While.Fists);

        // the news of what he has learnt makes way for the list of which it speaks
        var news = Scenes.FindAll<FadesIn>().Find(one => one.Name == "You can do something new").SceneObject;
        RunUntil(() => news.Active, 5);
        // The bumper brings up the list; the news has to be gone while it is held and back once it
        // is released.
        Hold(joystickButtons.LeftBumper, true);
        Run(.6f);
        Assert.False(news.Active);
        Hold(joystickButtons.LeftBumper, false);
        Run(.2f);
        Assert.True(news.Active);

        // and tells the keys to whoever takes those up
        string Told() => string.Join(' ', news.GetAllBelow<Label>().Select(static label => label.Text));
        // Read before the mouse moves, since that movement makes the text change from buttons to
        // keys.
        string onGamepad = Told();
        Devices.MoveMouse(new(3, 0));
        Run(.1f);
        Assert.NotEqual(onGamepad, Told());
    }

    [Fact]
    public void The_button_that_runs_dashes_in_the_air()
    {
        Begin(Yard.Recipe);
        // Gives the way covered along Z from the start at -4: ending at -1 gives 3. A jump on the
        // spot must stay near 0, and one with the dash must reach at least 2.
        float Jump(bool dashes)
        {
            who.Transform.SetPose(new(0, .1f, -4), Quaternion.Identity);
            Run(.4f);
            Press(joystickButtons.A, after: .2f);
            if (dashes) Press(joystickButtons.LeftStickClick, after: 0);
            Run(.8f);
            return who.Transform.Position.Z + 4;
        }
        Assert.InRange(Jump(dashes: false), -.3f, .3f);
        Assert.InRange(Jump(dashes: true), 2, 9);
        // The same button switches running on when he is on the ground; in the air it must not do
        // that as well.
        Assert.False(who.mainPlayerController.running);
    }

    [Fact]
    public void Every_action_of_the_guide_answers_to_its_button_and_its_key_whatever_he_is_at()
    {
        Begin(Yard.Recipe);
        AssertAllAnswer("with free hands", While.FreeHands);

        Press(joystickButtons.Y);
        AssertAllAnswer("with a gun", While.Gun);
        // Counted before the trigger is pulled, to show that the real action is back in place
        // after the check and fires one round.
        int rounds = who.mainPlayerWeaponsManager.currentWeaponSystem.getWeaponClipSize();
        Press(joystickButtons.RightTrigger);
        Assert.Equal(rounds - 1, who.mainPlayerWeaponsManager.currentWeaponSystem.getWeaponClipSize());

        // whoever aims turns half as fast
        float Turns()
        {
            Devices.Move(Pad, GamepadAxis.RightX, 1);
            RunFrame();
            Devices.Move(Pad, GamepadAxis.RightX, 0);
            // Read before another frame runs, so it is still the value from the frame in which the
            // stick was out.
            return player.getPlayerMouseAxis().X;
        }
        float free = Turns();
        Hold(joystickButtons.LeftTrigger, true);
        Run(.8f);
        Assert.InRange(Turns() / free, .4f, .5f);
        // The same press leans and straightens up again, so the first round expects true and the
        // second false.
        foreach (bool leans in (bool[])[true, false])
        {
            InSecondRow(joystickButtons.LeftDPadX);
            Assert.Equal(leans, who.mainPlayerCamera.leanActive);
        }
        Hold(joystickButtons.LeftTrigger, false);
        Run(.8f);
        Press(joystickButtons.LeftDPadX);

        InSecondRow(joystickButtons.B);
        AssertAllAnswer("with his fists", While.Fists);
        // what he would draw comes into his hand at once
        Press(joystickButtons.Y, after: 1.8f);
        // Compares the bits for the hands alone, as the state also tells where he is.
        Assert.Equal(While.Gun, player.Now & While.AnyHands);
        Press(joystickButtons.LeftDPadX);

        InSecondRow(joystickButtons.X);
        AssertAllAnswer("with a bow", While.Bow);
        // The same button puts the bow away, so that the hands are free for the crate.
        InSecondRow(joystickButtons.X);

        var carrying = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Carrying);
        // Takes a crate that lies above .4 within the corner for carrying, since other crates may
        // bear the same name.
        var crate = Scenes.FindAll<grabPhysicalObjectSystem>()
            .Find(load => load.SceneObject.Name == "Crate" && load.Transform.Position.Y > .4f && carrying.Has(load.Transform.Position));
        StandBefore(new Carrying(), crate.Transform.Position, 1);
        Press(joystickButtons.LeftTrigger, .3f);
        AssertAllAnswer("with a crate", While.Load);
        Press(joystickButtons.RightTrigger, .7f);
        // Says that any bits set for the hands are those of free hands: the throw has emptied
        // them.
        Assert.Equal(While.FreeHands & player.Now, player.Now & While.AnyHands);

        var rack = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is MeleeWeapons).Transform;
        // Fire axes may lie elsewhere too, so the place is checked in the rack's own coordinates.
        var axe = Scenes.FindAll<pickUpObject>()
            .Find(thing => thing.getPickupObjectName() == "Fire Axe" && rack.ToLocalPoint(thing.Transform.Position) is { Z: > 3 and < 8, X: > -5 and < 5 });
        // out of his own eyes he sees what he takes
        InSecondRow(joystickButtons.RightStickClick, .3f);
        StandBefore(new MeleeWeapons(), axe.Transform.Position, .8f);
        // The button uses whatever is selected at that moment, so it waits until that is the axe.
        RunUntil(() => who.mainUsingDevicesSystem.objectToUse?.GetAbove<pickUpObject>() == axe, 3);
        Press(joystickButtons.X, after: 2.5f);
        AssertAllAnswer("with an axe", While.Blade);
        Press(joystickButtons.Y, after: 1.5f);

        var ladder = Scenes.Find<ladderSystem>().Transform;
        // Stands .9 in front of the ladder and faces it, so that pushing the stick forward takes
        // him onto it.
        who.Transform.SetPose(ladder.Position - ladder.Forward * .9f, ladder.Rotation);
        who.mainPlayerController.playerCameraGameObject.Transform.Rotation = ladder.Rotation;
        Devices.Move(Pad, GamepadAxis.LeftY, 1);
        Run(1);
        Devices.Move(Pad, GamepadAxis.LeftY, 0);
        AssertAllAnswer("on a ladder", While.Climbing);
        Press(joystickButtons.RightTrigger);
        // The trigger must have let go of the ladder, or he would still be held when he is moved
        // to the water.
        Assert.False(who.mainPlayerController.IsHeld);

        who.Transform.SetPose(new(5, -1.9f, -40), Quaternion.Identity);
        Run(1);
        AssertAllAnswer("in the water", While.Swimming);

        who.Transform.SetPose(new(5, 30, -6), Quaternion.Identity);
        // Flying is allowed first and begun afterwards, high up, so that he does not touch the
        // ground during the check. It is ended again before the next state.
        who.mainFlySystem.setFlyModeEnabledState(true);
        Run(.2f);
        who.mainFlySystem.enableOrDisableFlyingMode(true);
        Run(.3f);
        AssertAllAnswer("in the air", While.Soaring);
        who.mainFlySystem.enableOrDisableFlyingMode(false);

        // up, where there is room
        who.Transform.SetPose(new(0, .1f, -6), Quaternion.Identity);
        // Turns the view upwards before the start, since the flight begins near the ground.
        Devices.Move(Pad, GamepadAxis.RightY, 1);
        Run(.4f);
        Devices.Move(Pad, GamepadAxis.RightY, 0);
        InSecondRow(joystickButtons.RightBumper, .3f);
        AssertAllAnswer("in flight", While.Flying);
    }
}
