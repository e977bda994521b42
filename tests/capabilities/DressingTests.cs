/*
 * Opens the menu for one's looks from a mirror or from the bag, and works it with mouse, gamepad
 * or its own toggles. The constructor builds a small yard and keeps the player, his looks and the
 * menu; Open then has the player use the mirror. The tests check what the menu changes, and also
 * what it borrows and must give back: the camera and the player's controls.
 */
namespace HollowHunt.Tests;

/// <summary>Before a mirror one changes what one looks like, by mouse or by gamepad alone.</summary>
public class DressingTests : SceneTest
{
    /// <summary>
    /// These belong to the scene that the constructor loads. After another load they have to be
    /// looked up again, as the test of saved looks does.
    /// </summary>
    readonly playerController who;
    readonly characterCustomizationManager looks;
    readonly characterAspectCustomizationUISystem menu;

    public DressingTests()
    {
        // Emptied first, so that Load(0) finds the yard added next.
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Looks", () => Yard.Build([.. Capability.All.Where(c => c.Name is "Looks" or "Guide" or "Belongings")])));
        Scenes.Load(0);
        Run(.5f);
        who = Scenes.Find<playerController>();
        looks = who.GetBelow<characterCustomizationManager>();
        menu = Scenes.Find<LooksMenu>().menu;
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_looks_into_the_mirror_is_seen_from_ahead_and_turns_with_the_mouse(bool fromWithin)
    {
        if (fromWithin)
        {
            who.Get<playerComponentsManager>().mainPlayerCamera.inputChangeCameraView();
            Run(1);
            Assert.True(who.fullBodyAwarenessActive);
        }
        var eye = who.Get<playerComponentsManager>().mainPlayerCamera.mainCamera.Transform;
        // The menu takes the camera away from its parent. The parent is kept here to check at the
        // end that the camera is back there, with no offset.
        var rig = eye.Parent;
        Open();
        Run(.5f);
        // Two opposite directions give -1, so below -.9 the camera faces the player to within
        // about 26 degrees.
        Assert.True(Vector3.Dot(eye.Forward, who.Transform.Forward) < -.9f);
        var from = eye.Position;
        float before = who.Transform.Angles.Y;
        menu.inputSetRotationInputActive(true);
        for (int i = 0; i < 20; i++)
        {
            Devices.MoveMouse(new(10, 0));
            RunFrame();
        }
        menu.inputSetRotationInputActive(false);
        // The remainder brings the difference between -180 and 180, so passing north does no harm:
        // from 350 to 5 is -345, which becomes 15.
        Assert.True(MathF.Abs(MathF.IEEERemainder(who.Transform.Angles.Y - before, 360)) > 10);
        // The player turns while the camera stays where it is; otherwise he would see no more of
        // himself.
        Assert.InRange(Vector3.Distance(from, eye.Position), 0, .001f);

        menu.openOrCloseMenuPanel(false);
        RunFrame();
        Assert.Equal((rig, Vector3.Zero, false), (eye.Parent, eye.LocalPosition, who.playerMenuActive));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_looks_at_himself_out_of_the_bag_turns_with_the_mouse_or_the_stick(bool byStick)
    {
        var clothes = who.Get<playerComponentsManager>().mainInventoryCharacterCustomizationSystem;
        if (byStick)
        {
            Devices.Connect(1, "Pad");
            Run(1.1f);
            Tap(GamepadButton.Y);
        }
        clothes.mainInventoryManager.openOrCloseInventory(true);
        clothes.openOrCloseCustomizationMenu(true);
        Run(.1f);
        float before = who.Transform.Angles.Y;
        // The stick turns him by itself, while the mouse turns him only as long as the input for
        // rotation is on.
        if (byStick) Devices.Move(1, GamepadAxis.RightX, 1);
        else clothes.inputSetRotationInputActive(true);
        for (int i = 0; i < 20; i++)
        {
            if (!byStick) Devices.MoveMouse(new(10, 0));
            RunFrame();
        }
        Assert.True(MathF.Abs(MathF.IEEERemainder(who.Transform.Angles.Y - before, 360)) > 5);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_dies_before_the_mirror_or_loses_it_has_his_eyes_back(bool dies)
    {
        var eye = who.Get<playerComponentsManager>().mainPlayerCamera.mainCamera.Transform;
        var rig = eye.Parent;
        Open();
        // Two ways in which the menu ends without anybody closing it. Both must clean up just as
        // closing does.
        if (dies) who.Get<health>().killCharacter();
        else menu.SceneObject.Active = false;
        Run(.2f);
        Assert.Equal((false, rig, false, false), (menu.menuOpened, eye.Parent, looks.headActiveTemporaly, who.playerMenuActive));
    }

    [Fact]
    public void Clothes_hair_and_build_are_chosen_and_kept()
    {
        Open();
        Choose("Leather Jacket");
        Choose("Crest");
        // Sorted by name, so the order of choosing does not matter. Jeans and boots were not
        // chosen here: he wore them already.
        Assert.Equal("Crest Jeans Leather Jacket Work Boots", string.Join(" ", looks.currentAccessoriesList.Order()));
        // The jacket covers the torso, which is therefore hidden, but leaves the hands in sight.
        Assert.Equal((false, true), (looks.isObjectActiveOnMainCharacterBaseInfo("Torso"), looks.isObjectActiveOnMainCharacterBaseInfo("Hands")));
        // no cap goes over a crest
        Choose("Flat Cap");
        Assert.DoesNotContain("Crest", Seen(looks));
        // With the hat gone the crest may show again, and with the top gone the torso must, or
        // there would be a hole in the body.
        Toggle("Hat", "None").IsOn = true;
        Toggle("Top", "None").IsOn = true;
        Assert.True(looks.isObjectActiveOnMainCharacterBaseInfo("Torso"));
        Option("Belly").Get<Slider>().Value = .4f;
        menu.openPanelInfo(menu.panelCategoryInfoList[0].panelInfoList[3].panelButton);
        RunFrame();
        Option("Top 2").Get<Button>().Click();
        // Values are read on a scale of 100, so the slider's .4 gives 40. One colour of the top is
        // full and the other at 0.
        Assert.Equal((40, 100, 0),
            (looks.getBlendShapeValue("Belly", 100), looks.getBlendShapeValue("Top Moss", 100), looks.getBlendShapeValue("Top Rust", 100)));

        // what a saved game keeps gives somebody else the same look
        characterCustomizationBlendshapesHelper kept = who.Get<characterCustomizationBlendshapesHelper>();
        // Storing fills the helper's lists. They are copied before the scene is loaded anew, then
        // handed to the helper of the new player, who puts them on.
        kept.storeBlendshapesCustomization();
        List<characterCustomizationManager.temporalBlendshapeInfo> shapes = [.. kept.temporalBlendshapeInfoList];
        List<string> worn = [.. kept.temporalCurrentAccessoriesList];
        Scenes.Load(0);
        Run(.3f);
        var next = Scenes.Find<characterCustomizationBlendshapesHelper>();
        (next.temporalBlendshapeInfoList, next.temporalCurrentAccessoriesList) = (shapes, worn);
        next.setBlendshapeList();
        var again = next.mainCharacterCustomizationManager;
        Assert.Equal((40, 100), (again.getBlendShapeValue("Belly", 100), again.getBlendShapeValue("Top Moss", 100)));
        Assert.Equal("Crest Hands Head Jeans Torso Work Boots", Seen(again));
    }

    [Fact]
    public void A_gamepad_alone_reaches_everything()
    {
        Devices.Connect(1, "Pad");
        Run(1.1f);
        Tap(GamepadButton.Y);
        Open();
        // The menu must select something by itself when it opens, as a gamepad has no pointer to
        // begin with.
        Assert.Equal("Tab Build", Interface.Selected?.Name);
        Go(GamepadAxis.LeftX, 1);
        Go(GamepadAxis.LeftX, 1);
        Assert.Equal("Tab Hair", Interface.Selected?.Name);
        Tap(GamepadButton.A);
        Assert.True(menu.panelCategoryInfoList[0].panelInfoList[2].isCurrentPanel);
        Go(GamepadAxis.LeftY, -1);
        // Steps to the right until the chip is reached, but no more than six times, so a missing
        // chip ends in a failure and not in an endless loop.
        for (int i = 0; i < 6 && Interface.Selected?.Name != "Chip Long Hair"; i++) Go(GamepadAxis.LeftX, 1);
        Tap(GamepadButton.A);
        Assert.Contains("Long Hair", looks.currentAccessoriesList);

        float before = who.Transform.Angles.Y;
        Devices.Move(1, GamepadAxis.RightX, 1);
        Run(.5f);
        Devices.Move(1, GamepadAxis.RightX, 0);
        Assert.NotEqual(before, who.Transform.Angles.Y, .5f);
        Tap(GamepadButton.B);
        Assert.False(menu.menuOpened);
    }

    void Open()
    {
        var mirror = Scenes.Find<Mirror>();
        // The mirror has to know its user before it is activated.
        mirror.setCurrentUser(who.SceneObject);
        mirror.activateDevice();
        Run(.1f);
        Assert.True(menu.menuOpened);
    }

    static void Tap(GamepadButton button)
    {
        Devices.Press(1, button);
        RunFrame();
        Devices.Release(1, button);
        Run(.1f);
    }

    /// <summary>
    /// The stick goes back to the middle after each push, so that the next push counts as a new
    /// step.
    /// </summary>
    static void Go(GamepadAxis axis, float way)
    {
        Devices.Move(1, axis, way);
        Run(.1f);
        Devices.Move(1, axis, 0);
        Run(.1f);
    }

    /// <summary>
    /// Tells what is in sight, not what is listed as worn: a crest under a cap can be chosen and
    /// yet hidden.
    /// </summary>
    static string Seen(characterCustomizationManager looks) =>
        string.Join(" ", looks.Transform.Children.Where(part => part.SceneObject.Active).Select(part => part.Name).Order());
    /// <summary>
    /// Looks in the first group of options alone; a name that is not there ends in an exception.
    /// </summary>
    SceneObject Option(string name) =>
        menu.characterCustomizationTypeButtonInfoList[0].characterCustomizationButtonInfoList.Find(o => o.Name == name).buttonObject;
    void Choose(string name) => Option(name).Get<Toggle>().IsOn = true;
    /// <summary>
    /// Several kinds have a chip called "None", so the parent's name decides: "Hat" and "None" give
    /// "Chip None" below "Hat". Chips on closed panels are found too.
    /// </summary>
    Toggle Toggle(string kind, string name) => Scenes.FindAll<Toggle>(inactiveToo: true).Find(t => t.Name == "Chip " + name && t.Transform.Parent.Name == kind);
}
