/*
 * Builds the page on which a player sees his companions and gives them orders. Make lays out a row
 * for everybody and a pattern row for one friend, both through Line, and hangs a Roster on the
 * page. The rows share that Roster through their FollowerLine: choosing one only writes
 * roster.chosen, and each row shows or hides its mark and orders by it every frame. Roster moves
 * the choice on when the chosen row is no longer active.
 */
namespace HollowHunt;

/// <summary>Lists the player's companions, what each of them is at, and what the chosen one can be told, or all of them at once.</summary>
static class FollowersPage
{
    const int Order = 34;

    public static SceneObject Make(playerComponentsManager character, friendListManager list)
    {
        Roster roster = new() { list = list, name = Page.Name() };
        SceneObject orders = new("Orders") { new Pane(), new Column() };
        var all = Line(roster, orders, list, list.setGeneralOrder, list.orderButtonList, out var everybody, out _);
        everybody.Text = "Everybody";
        friendListElement element = new();
        // Line fills in this object's labels and buttons, so it has to exist before the row does.
        var info = element.friendListElementInfo;
        // copied for each of them
        var one = Line(roster, orders, list, list.setIndividualOrder, info.orderButtonList, out info.nameText, out info.currentState);
        one.Add(element);
        var nobody = Page.Words(Pieces.Words("Nobody comes with you yet. Ask somebody.", Look.TextSize, Look.Texts, Look.Ash));
        (roster.all, roster.nobody) = (all.Get<FollowerLine>(), nobody);

        SceneObject rows = new("Companions") { new Pane(), new Column { Gap = 4 }, all, one };
        var page = list.friendsMenuContent = new Page("Companions")
        {
            Choices = [nobody, Page.Scrolls(rows)], Chosen = [Page.Words(roster.name), orders]
        }.For(character);
        (list.friendListElement, list.friendListContent) = (one, rows);
        page.Add(roster);

        list.pauseManager = character.mainPauseManager;
        list.playerControllerManager = character.mainPlayerController;
        list.mainCollider = character.mainPlayerController.mainCollider;
        character.mainPauseManager.ingameMenuInfoList.Add(
            new() { Name = list.menuPanelName, closeMenuIfGamePaused = true, closeMenuEvent = new() { list.closeFriendMenu } });
        return new("Companions") { new Canvas { Order = Order }, page.Audible(rustles: true) };
    }

    /// <summary>
    /// Makes one row with its orders inside. The buttons join the given list in the sequence of
    /// orderInfoList, and each hands itself to the one handler they share.
    /// </summary>
    static SceneObject Line(Roster roster, SceneObject told, friendListManager list, Action<Button> order, List<Button> buttons, out Label who,
        out Label state)
    {
        Choice line = new(hasBelow: true);
        (who, state) = (line.Name, line.Below);
        // Left out of the layout while it lies in the row; FollowerLine.OnStart moves it under
        // told and has it laid out there.
        SceneObject orders = new("Told") { new Pane(), new LayoutSize { IgnoredByLayout = true }, Page.ManyCommands() };
        foreach (var command in list.orderInfoList)
        {
            var button = Page.Command(command.Name);
            var press = button.Get<Button>();
            press.Clicked = new() { { order, press } };
            buttons.Add(press);
            orders.Add(button);
        }
        orders.Active = false;
        FollowerLine own = new() { roster = roster, orders = orders, told = told.Transform, mark = line.Mark, name = line.Name };
        line.Press.Clicked = new() { own.Choose };
        line.Line.Add(orders);
        line.Line.Add(own);
        return line.Line;
    }
}

/// <summary>Somebody in the list. What he can be told stands to the right while he is chosen.</summary>
public class FollowerLine : Behaviour
{
    public Roster roster;
    public SceneObject orders, mark;
    public Transform told;
    public Label name;

    /// <summary>
    /// Until now the orders lie inside the row, so that a copied row brings its own along.
    /// </summary>
    protected override void OnStart()
    {
        orders.Transform.SetParent(told);
        orders.Get<LayoutSize>().IgnoredByLayout = false;
    }

    protected override void OnFrame()
    {
        if (Get<Control>().IsReachedByKeys) Choose();
        mark.Active = orders.Active = roster.chosen == this;
    }

    /// <summary>
    /// Since OnStart the orders hang under told, and would outlive the row if they were not
    /// destroyed with it.
    /// </summary>
    protected override void OnDestroy() => orders.Destroy();

    public void Choose() => roster.chosen = this;
}

/// <summary>Keeps the page true while it is open: somebody may fall, or come to the end of what he was told.</summary>
public class Roster : Behaviour
{
    public friendListManager list;
    /// <summary>For everybody at once, and what is said where there is nobody.</summary>
    public FollowerLine all;
    public SceneObject nobody;
    /// <summary>Of whoever is chosen.</summary>
    public Label name;

    [RunTime] public FollowerLine chosen;

    /// <summary>
    /// Without friends only the hint shows, with one only his row, and from two on the row for
    /// everybody as well.
    /// </summary>
    protected override void OnFrame()
    {
        (all.SceneObject.Active, nobody.Active) = (list.friendsList.Count > 1, list.friendsList.Count == 0);
        foreach (var friend in list.friendsList)
            if (friend.friendTransform?.Get<Companion>() is { } companion && friend.currentState != null)
                friend.currentState.Text = $"State: {companion.State}";
        // Comes after that switch: if everybody was chosen and two friends become one, that row is
        // inactive by now and the choice falls to the friend who is left. An empty list leaves
        // null.
        if (chosen == null || !chosen.SceneObject.Active)
            chosen = all.SceneObject.Active ? all : list.friendsList.FirstOrDefault()?.friendListElement?.Get<FollowerLine>();
        // A row that belongs to no friend in the list gives its own label, such as Everybody.
        name.Text = chosen == null ? "" : list.friendsList.Find(friend => friend.friendListElement == chosen.SceneObject)?.Name ?? chosen.name.Text;
    }
}
