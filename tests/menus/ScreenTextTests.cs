namespace HollowHunt.Tests;

/// <summary>What the screen tells a player about places, and in passing.</summary>
public class ScreenTextTests : PlayerOnGround
{
    readonly playerInfoPanelOnScreenSystem.infoPanel panel;
    readonly showMessageOnHUDSystem messages = new();

    public ScreenTextTests()
    {
        Label text = new(), title = new();
        SceneObject shown = new("Info") { new Pane(), new SceneObject("Text") { text }, new SceneObject("Title") { title } };
        shown.Active = false;
        panel = new() { Name = "Default", panelGameObject = shown, panelRectTransform = shown.Get<Pane>(), panelText = text, panelNameText = title };
        Add(new("Screen") { new Canvas(), shown, messages });
        var hub = player.Get<playerComponentsManager>();
        playerInfoPanelOnScreenSystem panels = new() { playerInput = player, mainPlayerCamera = hub.mainPlayerCamera, panelGameObjectList = [panel] };
        hub.mainPlayerInfoPanelOnScreenSystem = panels;
        messages.playerInput = player;
        Add(new("Panels") { panels });
    }

    infoPanelOnScreenSystem Place(string text, float ahead, bool onlyOnce = false)
    {
        infoPanelOnScreenSystem info = new()
        {
            panelOnScreenText = text, includedActionNameOnText = "Use", tagsToCheck = ["Player"], layermaskToCheck = ~0, showPanelInfoOnlyFirstTime = onlyOnce
        };
        Add(new(text) { Position = new(0, 1.6f, ahead), Parts = [new SphereCollider { Radius = 1.5f, IsTrigger = true }, info] });
        return info;
    }

    void StandAt(float ahead)
    {
        body.Transform.Position = new(0, .05f, ahead);
        Run(.4f);
    }

    string Read => panel.panelGameObject.ActiveInScene ? panel.panelText.Text : null;

    [Fact]
    public void A_place_speaks_while_one_stands_in_it_and_names_the_key()
    {
        var door = Place("Press -ACTION NAME- to knock", 10);
        Place("Nobody answers", 12, onlyOnce: true);
        Assert.Null(Read);
        StandAt(9);
        Assert.Equal("Press E to knock", Read);
        StandAt(11);
        Assert.Equal("Nobody answers", Read);
        StandAt(9);
        Assert.Equal("Press E to knock", Read);
        // the door is behind now, and the other place has said what it had to say
        StandAt(11);
        Assert.Null(Read);
        StandAt(9);
        Assert.NotNull(Read);
        StandAt(0);
        Assert.Null(Read);
        StandAt(9);
        door.SceneObject.Active = false;
        Assert.Null(Read);
    }

    [Fact]
    public void A_panel_floats_over_its_place_and_hides_when_that_is_behind()
    {
        Place("Door", 2);
        StandAt(1);
        var middle = panel.panelRectTransform.AnchoredPosition;
        Assert.InRange(middle.X, -60, 60);
        Assert.NotNull(Read);
        StandAt(3);
        Assert.Null(Read);

        // what can't fade goes all the same
        player.Get<playerComponentsManager>().mainPlayerInfoPanelOnScreenSystem.useFadePanel = true;
        StandAt(1);
        Assert.NotNull(Read);
        StandAt(-3);
        Assert.Null(Read);
    }

    [Fact]
    public void Messages_go_by_themselves_and_busy_ones_leave_room_for_others()
    {
        showMessageOnHUDSystem.messageInfo Message(string text, float seconds)
        {
            Label label = new();
            SceneObject shown = new(text) { label };
            shown.Active = false;
            messages.SceneObject.Add(shown);
            return new()
            {
                Name = "Note", messageContent = text, messageDuration = seconds, messagePanel = shown, messageText = label, dontActivateMessageIfShowing = true,
                checkForInputActionOnText = true, includedActionNameOnText = "Flashlight"
            };
        }

        messages.messageInfoList = [Message("It is dark. -ACTION NAME-", 1), Message("Still dark", 3)];
        string Shown() => string.Join(" | ", messages.messageInfoList.Where(m => m.messagePanel.ActiveInScene).Select(m => m.messageText.Text));
        messages.showMessagePanel("Note");
        messages.showMessagePanel("Note");
        Assert.Equal("It is dark. F | Still dark", Shown());
        Run(1.5f);
        Assert.Equal("Still dark", Shown());
        messages.setMessagePanelNameManually("Note");
        messages.showMessagePanelManually("Somebody is here");
        Assert.Equal("Somebody is here | Still dark", Shown());
        messages.hideMessagePanel("Note");
        Assert.Equal("Still dark", Shown());
        Run(2);
        Assert.Equal("", Shown());

        // whoever is switched off takes his words with him
        messages.showMessagePanel("Note");
        messages.SceneObject.Active = false;
        messages.SceneObject.Active = true;
        Assert.Equal("", Shown());
        messages.showMessagePanel("Note");
        Assert.Equal("It is dark. F", Shown());
    }
}
