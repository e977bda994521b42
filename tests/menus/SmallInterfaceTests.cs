namespace HollowHunt.Tests;

public class SmallInterfaceTests : SceneTest
{
    [Fact]
    public void A_slider_runs_empty_by_its_name_and_begins_anew()
    {
        Slider bar = new();
        SceneObject shown = new("Air") { new Pane(), bar };
        shown.Active = false;
        sliderInfoSystem sliders = new()
        {
            sliderInfoList = [new()
            {
                Name = "Air", decreaseSliderValue = true, sliderMaxValue = 3, useSliderValueRate = 1, mainSlider = bar, sliderGameObject = shown
            }]
        };
        Add(new("Screen") { new Canvas(), sliders, shown });
        sliders.activateSliderByName("Water");
        Assert.False(shown.Active);
        sliders.activateSliderByName("Air");
        Run(1);
        Assert.Equal((true, 2f), (shown.Active, MathF.Round(bar.Value, 1)));
        sliders.activateSliderByName("Air");
        Run(1);
        Assert.Equal(2, bar.Value, .1f);
        Run(4);
        Assert.Equal(0, bar.Value);
        sliders.deactivateSliderByName("Air");
        Assert.False(shown.Active);
    }

    [Fact]
    public void A_panel_hangs_elsewhere_in_its_own_size()
    {
        Pane panel = new(), place = new();
        setCanvasParentSystem moves = new() { panelToChange = panel, newPanelParent = place };
        Add(new("Screen") { new Canvas(), moves, new SceneObject("Panel") { Scale = new(3), Parts = [panel] }, new SceneObject("Place") { place } });
        moves.activateParentChange();
        Assert.Equal((place.Transform, Vector3.One), (panel.Transform.Parent, panel.Transform.LocalScale));
    }

    [Fact]
    public void The_mouse_is_given_back_by_whoever_goes_with_it()
    {
        var player = KitCharacter.Make();
        Add(player);
        simpleShowHideMouseCursor board = new() { pauseManager = player.GetBelow<menuPause>() };
        board.pauseManager.playerControllerManager = player.GetBelow<playerController>();
        var it = Add(new("Board") { board });
        board.showMouseCursor();
        board.showMouseCursor();
        Assert.False(board.pauseManager.playerControllerManager.Claims.IsFree(Claim.Mouse));
        it.Destroy();
        Run(.1f);
        Assert.Equal((Claim)0, board.pauseManager.playerControllerManager.Claims.Held);
    }

    [Fact]
    public void Whoever_clicks_beside_the_start_of_a_hunt_or_pauses_there_can_still_click_it()
    {
        HuntOnMapsTests.Enter("Low Water");
        Run(.5f);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Devices.PointAt(new(40, 40));
        Tap(KeyCode.Mouse0);
        Assert.Equal(Cursor.Shown, Screen.Cursor);
        var before = who.Transform.Position;
        Tap(KeyCode.W, .5f);
        Assert.InRange(Vector3.Distance(before, who.Transform.Position), 0, .05f);

        Tap(KeyCode.Escape);
        Run(.5f);
        Assert.Equal(0, Time.Scale);
        Tap(KeyCode.Return);
        Run(.5f);
        Assert.Equal((1, false), (Time.Scale, Scenes.Find<SurvivalObjective>().objectiveActive)); // the key that goes on doesn't begin
        Tap(KeyCode.Return);
        Run(.5f);
        Assert.Equal((Cursor.Locked, (Claim)0), (Screen.Cursor, who.Claims.Held));
        Tap(KeyCode.W, .5f);
        Assert.True(Vector3.Distance(before, who.Transform.Position) > .5f);
    }
}
