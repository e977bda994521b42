namespace HollowHunt;

/// <summary>Lists the player's companions: what each of them is at, and what he can be told, alone or with all others.</summary>
static class FollowersPage
{
    const int Order = 34;
    const float Wide = 1640, Names = 300, High = 64, Gap = 6;

    public static SceneObject Make(playerComponentsManager character, friendListManager list)
    {
        SceneObject all = Row("Everybody", list.setGeneralOrder, list.orderButtonList, out _, out _), one = OfOne(list);
        var nobody = Pieces.Text("Nobody comes with you yet. Ask somebody.", Look.TextSize);
        SceneObject rows = new("Companions")
        {
            new Pane { Size = new(Wide - 2 * Look.Margin, 0) }, new Column { Gap = Gap }, new FitContent { Width = false }, one
        };
        var page = list.friendsMenuContent = Pieces.Panel("Companions", Pane.At(Align.Bottom, 0, 70, Wide, 100),
            Pieces.Heading("Companions"), all, Pieces.Line(), rows, nobody).Fitting();
        (list.friendListElement, list.friendListContent) = (one, rows);
        foreach (var part in (Component[])[new FadesIn(), new CanvasGroup(), new Roster { list = list, all = all, nobody = nobody }]) page.Add(part);
        page.Active = false;

        list.pauseManager = character.mainPauseManager;
        list.playerControllerManager = character.mainPlayerController;
        list.mainCollider = character.mainPlayerController.mainCollider;
        character.mainPauseManager.ingameMenuInfoList.Add(
            new() { Name = list.menuPanelName, closeMenuIfGamePaused = true, closeMenuEvent = new() { list.closeFriendMenu } });
        return new("Companions") { new Canvas { Order = Order }, page.Audible() };
    }

    /// <summary>Copied for each of them.</summary>
    static SceneObject OfOne(friendListManager list)
    {
        friendListElement element = new();
        var info = element.friendListElementInfo;
        var row = Row("", list.setIndividualOrder, info.orderButtonList, out info.nameText, out info.currentState);
        row.Add(element);
        return row;
    }

    static SceneObject Row(string name, Action<Button> order, List<Button> buttons, out Label who, out Label state)
    {
        who = Pieces.Words(name, Look.TextSize, Look.Texts, Look.Bone);
        state = Pieces.Words("", Look.SmallSize * .9f, Look.Texts, Look.Ash);
        who.Align = state.Align = Align.Left;
        SceneObject row = new("Row")
        {
            Pane.At(Align.Center, Wide - 2 * Look.Margin, High), new Row { Gap = Gap },
            new SceneObject("Who")
            {
                Pane.At(Align.Center, Names, High),
                new SceneObject("Name") { name == "" ? Pane.Fill(0, 0, 0, 26) : Pane.Fill(), who }, new SceneObject("State") { Pane.Fill(0, 36, 0, 0), state }
            },
        };
        float wide = (Wide - 2 * Look.Margin - Names - Gap) / Commands.All.Length - Gap;
        foreach (var command in Commands.All)
        {
            var button = Told(command.Name, wide);
            var press = button.Get<Button>();
            press.Clicked = new() { { order, press } };
            buttons.Add(press);
            row.Add(button);
        }
        return row;
    }

    static SceneObject Told(string order, float wide) => new("Tell " + order)
    {
        Pane.At(Align.Center, wide, High - 10), new Image { Color = Look.Soot, Radius = Look.Radius },
        new Button { Normal = new(.8f, .8f, .8f), Hovered = new(1.8f, 1.4f, 1.3f), Held = new(.6f, .6f, .6f), FadeTime = Look.Quick },
        new SceneObject("Order")
        {
            Pane.Fill(6, 2, 6, 2), new Label
            {
                Text = order, Font = Look.Texts, Size = Look.SmallSize, LeastSize = Look.SmallSize * .6f, Color = Look.Bone, TakesPointer = false
            }
        },
    };
}

/// <summary>Keeps the list true while it is open: somebody may fall, or come to the end of what he was told.</summary>
public class Roster : Behaviour
{
    public friendListManager list;
    /// <summary>For everybody at once, and what is said where there is nobody.</summary>
    public SceneObject all, nobody;

    protected override void OnFrame()
    {
        (all.Active, nobody.Active) = (list.friendsList.Count > 1, list.friendsList.Count == 0);
        foreach (var friend in list.friendsList)
            if (friend.friendTransform?.Get<Companion>() is { } companion && friend.currentState != null)
                friend.currentState.Text = $"State: {companion.State}";
    }
}
