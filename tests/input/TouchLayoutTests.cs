/*
 * Drags the jump button with a simulated pointer and checks where it lies after a restart, a
 * reset, a cancelled edit or an unreadable file. BeginWithTouch comes first, since it finds the
 * layout and lets it collect its buttons. A restart replaces these objects, so it has to be called
 * again.
 */
namespace HollowHunt.Tests;

/// <summary>Players put the touch buttons where their fingers are.</summary>
public class TouchLayoutTests : PlayerOnGround
{
    editControlPosition layout;

    void BeginWithTouch()
    {
        game.loadEnabled = true;
        table.setKeyboardControls(false);
        RunFrame();
        RunFrame();
        layout = Scenes.Find<editControlPosition>();
        layout.getTouchButtons();
    }

    /// <summary>
    /// Rounding to whole numbers lets the tests compare places with plain equality.
    /// </summary>
    Vector2 Jump => table.touchButtonList.Find(b => b.Name == "Jump").Transform.Position is var at ? new(MathF.Round(at.X), MathF.Round(at.Y)) : default;

    void DragJump(Vector2 by)
    {
        // Grips the button off its centre. Dragged by (-400, 100) it must move exactly that far; a
        // button snapping to the pointer would end at (-430, 130).
        var from = Jump + new Vector2(-30, 30);
        Devices.PointAt(from);
        Devices.Press(KeyCode.Mouse0);
        RunFrame();
        Devices.PointAt(from + by);
        RunFrame();
        Devices.Release(KeyCode.Mouse0);
        RunFrame();
        RunFrame();
    }

    [Fact]
    public void A_moved_button_stays_there_after_a_restart_until_the_usual_places_are_wanted()
    {
        BeginWithTouch();
        var usual = Jump;
        layout.activateEdit();
        DragJump(new(-400, 100));
        AssertStory("");
        // The second call ends the edit and keeps the change, while disableEdit drops it.
        layout.activateEdit();
        Assert.Equal(usual + new Vector2(-400, 100), Jump);

        StartAgain();
        Begin();
        BeginWithTouch();
        Assert.Equal(usual + new Vector2(-400, 100), Jump);
        layout.changeToDefault();
        Assert.Equal(usual, Jump);
    }

    [Fact]
    public void A_change_that_is_given_up_and_a_foreign_file_leave_the_buttons_in_their_places()
    {
        BeginWithTouch();
        var usual = Jump;
        layout.activateEdit();
        DragJump(new(-400, 100));
        layout.disableEdit();
        Assert.Equal(usual, Jump);

        Assert.True(Files.WriteText($"{layout.getDataPath()}{game.getTouchControlsPositionFileName()}.txt", "anything"));
        layout.Load();
        AssertLogged("Could not read");
        Assert.Equal(usual, Jump);
    }
}
