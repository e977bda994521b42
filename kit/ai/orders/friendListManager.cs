/*
 * Keeps a list of followers, ties each to a cloned row with his labels and order buttons, and
 * passes orders on to them. addFriend and removeFriend change friendsList and then recheck which
 * general orders can still be given. A pressed button leads by the text of its label to an entry
 * of orderInfoList, which Give then carries out for one follower or for each in turn, through his
 * order receiver, the custom behavior and his remote events. The page is opened and closed through
 * openOrCloseFriendMenu, which keeps menuOpened in step with it.
 */
namespace Qorvel;

/// <summary>The followers of a character, the page on which they are listed, and the orders it gives them.</summary>
/// <remarks>They come and go by the remote events that their navigation calls on whom it follows.</remarks>
public class friendListManager : Behaviour
{
    const string State = "State: ";

    /// <summary>
    /// Checked for the open input alone; the touch button and direct calls do not look at it.
    /// </summary>
    public bool openMenuEnabled = true;
    /// <summary>
    /// Needed for the open input and for resurrecting. Followers can be added and given orders
    /// without it.
    /// </summary>
    public bool friendManagerEnabled;
    public string menuPanelName = "Friend List Manager";
    public bool useBlurUIPanel = true;
    /// <summary>Has no page.</summary>
    public bool usedByAI;

    public List<orderInfo> orderInfoList = [];
    /// <summary>For all of them at once.</summary>
    public List<Button> orderButtonList = [];
    /// <summary>
    /// Must equal the Name of an entry in orderInfoList, or callToFriends does nothing.
    /// </summary>
    public string callToFriendsOrderName = "Follow";

    public bool useEventIfSystemDisabled;
    public EventList eventIfSystemDisabled = new();
    public bool useEventToSendFriendAdded;
    public EventList<SceneObject> eventToSendFriendAdded = new();
    public bool useEventToSendFriendRemoved;
    public EventList<SceneObject> eventToSendFriendRemoved = new();
    public bool showDebugPrint;

    [RunTime] public bool menuOpened;
    /// <summary>In the order in which they came.</summary>
    [RunTime] public List<friendInfo> friendsList = [];

    public menuPause pauseManager;
    public playerController playerControllerManager;
    public Collider mainCollider;
    public Transform playerTransform;
    public SceneObject friendsMenuContent, friendListContent;
    /// <summary>Copied for each of them; has a component of the same name.</summary>
    public SceneObject friendListElement;
    [RunTime] public friendInfo currentFriendInfo;

    protected override void OnCreate()
    {
        if (playerTransform == null) playerTransform = Transform;
    }

    protected override void OnStart()
    {
        if (usedByAI) return;

        if (!friendManagerEnabled && useEventIfSystemDisabled) eventIfSystemDisabled.Call();
        // The template stays hidden and serves for copying, which is why addFriend has to switch
        // each copy on.
        if (friendListElement != null) friendListElement.Active = false;
        if (friendsMenuContent != null) friendsMenuContent.Active = false;
    }

    public void addFriend(SceneObject newFriend)
    {
        // A follower who is already listed is ignored, so he never gets a second row and the added
        // event is not sent twice for him.
        if (newFriend == null || checkIfContains(newFriend.Transform)) return;

        var row = friendListElement == null ? null : friendListElement.Clone(friendListElement.Transform.Parent);
        // The info comes from the component on the copied row, so its labels and buttons are that
        // row's own. Without a template or component a blank info is used, and the follower can
        // still be given general orders.
        var friend = row?.Get<friendListElement>()?.friendListElementInfo ?? new();
        if (row != null)
        {
            row.Name = $"New Friend List Element {friendsList.Count + 1}";
            row.Active = true;
            row.Transform.LocalScale = Vector3.One;
        }
        (friend.friendTransform, friend.friendListElement) = (newFriend.Transform, row);
        if (newFriend.Get<health>() is { } life) friend.Name = life.settings.allyName;
        // Without this hub he has neither order receiver nor event system; he keeps all his
        // buttons, and orders reach him through a custom behavior alone.
        if (newFriend.Get<playerComponentsManager>() is { } hub)
            (friend.friendRemoteEventSystem, friend.mainCharacterToReceiveOrders) = (hub.mainRemoteEventSystem, hub.mainCharacterToReceiveOrders);
        HideUnknownOrders(friend);
        friendsList.Add(friend);
        // Has to come after the Add, as it asks everyone in friendsList, and the newcomer may
        // understand an order that nobody did before.
        HideUnknownOrders();
        Say(friend, "Following");
        // Numbers all rows afresh, since removals shift the positions: if the first of three has
        // left, the next arrival makes the labels run 1, 2, 3 again.
        for (int i = 0; i < friendsList.Count; i++)
            if (friendsList[i].nameText is { } name) name.Text = $"{i + 1}.- {friendsList[i].Name}";
        if (useEventToSendFriendAdded) eventToSendFriendAdded.Call(newFriend);
    }

    void HideUnknownOrders(friendInfo friend)
    {
        // Someone without a receiver can't be asked what he understands, so his buttons stay as
        // they are.
        if (friend.mainCharacterToReceiveOrders is not { } orders || orders == null) return;

        foreach (var button in friend.orderButtonList)
        {
            string order = OrderOn(button);
            Log.If(showDebugPrint, $"checking if order exists {order}");
            if (orders.containsOrderName(order)) continue;

            Log.If(showDebugPrint, $"{order} not located, disabing button");
            button.SceneObject.Active = false;
        }
    }

    /// <summary>What none of them understands can't be told to all either.</summary>
    void HideUnknownOrders()
    {
        // A button shows if at least one follower may understand its order. For one without a
        // receiver the call yields null, and null != false is true, so he counts as understanding.
        // With an empty list Exists is false and the button is hidden.
        foreach (var button in orderButtonList)
            button.SceneObject.Active = friendsList.Exists(friend => friend.mainCharacterToReceiveOrders?.containsOrderName(OrderOn(button)) != false);
    }

    public void removeFriend(Transform friendToRemove)
    {
        if (friendsList.Find(info => info.friendTransform == friendToRemove) is not { } friend) return;

        Log.If(showDebugPrint, $"friend removed {friend.Name}");
        friend.friendListElement?.Destroy();
        friendsList.Remove(friend);
        // Follows the Remove, so that an order which only he understood disappears from the
        // general buttons.
        HideUnknownOrders();
        if (useEventToSendFriendRemoved) eventToSendFriendRemoved.Call(friend.friendTransform?.SceneObject);
    }

    public void removeAllFriends()
    {
        foreach (var friend in friendsList) friend.friendListElement?.Destroy();
        friendsList.Clear();
    }

    public bool checkIfContains(Transform objectToCheck) => friendsList.Exists(friend => friend.friendTransform == objectToCheck);
    /// <summary>
    /// Counts entries, so a follower whose object is gone counts until he is removed.
    /// </summary>
    public bool anyFriendOnList() => friendsList.Count > 0;

    /// <returns>Null when nobody has ever come along.</returns>
    public List<SceneObject> getAllFriendList() => friendsList.Count == 0 ? null : Alive().ConvertAll(friend => friend.SceneObject);

    /// <summary>
    /// Squared distances give the same order as real ones and save the root. The result is null
    /// when no follower is left alive in the list.
    /// </summary>
    public Transform getClosestByDistanceFriend() =>
        Alive().MinBy(friend => Vector3.DistanceSquared(friend.Position, playerTransform.Position));

    // those who are gone keep their row
    List<Transform> Alive() => friendsList.ConvertAll(friend => friend.friendTransform).FindAll(friend => friend != null);

    public void resurrectFullTeam() => Resurrect(withPlayer: false);
    public void resurrectFullTeamAndPlayer() => Resurrect(withPlayer: true);

    void Resurrect(bool withPlayer)
    {
        if (!friendManagerEnabled) return;

        foreach (var friend in Alive()) applyDamage.resurrectCharacter(friend.SceneObject);
        if (withPlayer) applyDamage.resurrectCharacter(playerTransform.SceneObject);
    }

    /// <param name="orderButton">On whose label the order is written, in the row of the one who gets it.</param>
    public void setIndividualOrder(Button orderButton) => setOrderByName(OrderOn(orderButton), isIndividualOrder: true, orderButton);
    public void setGeneralOrder(Button orderButton) => setOrderByName(OrderOn(orderButton), isIndividualOrder: false, orderButton);
    /// <summary>
    /// Needs no button, so code can give an order while the page is closed.
    /// </summary>
    public void setGeneralOrderByName(string orderName) => setOrderByName(orderName, isIndividualOrder: false, null);
    /// <summary>Has all followers come.</summary>
    public void callToFriends() => setGeneralOrderByName(callToFriendsOrderName);

    public void setOrderByName(string orderName, bool isIndividualOrder, Button orderButton)
    {
        // Matches Name, the text on the buttons, and not orderName. The first match counts, and an
        // unknown name is ignored.
        if (orderInfoList.Find(info => info.Name == orderName) is not { } order) return;

        // an order can end with one of them less
        foreach (var friend in friendsList.ToArray())
        {
            // An individual order is meant for the follower whose row holds the pressed button; a
            // general one is meant for everybody.
            bool isMeant = !isIndividualOrder || friend.orderButtonList.Contains(orderButton);
            Log.If(showDebugPrint, $"order activated result {orderName} {isMeant}");
            if (!isMeant) continue;

            // After a general order this is left at the last follower who got it.
            currentFriendInfo = friend;
            Give(order, friend);
            if (isIndividualOrder) return;
        }
    }

    void Give(orderInfo order, friendInfo friend)
    {
        // Runs once per follower in a general order, which does no harm: closing a closed page
        // returns at once.
        if (order.closeMenuOnOrderSelected) closeFriendMenu();

        // The target is the player unless the behavior names another one below. The receiver stays
        // null when the order does not ask for it, which skips both of its steps.
        var (target, receiver) = (playerTransform, order.checkCharacterToReceiveOrdersComponent ? friend.mainCharacterToReceiveOrders : null);
        if (receiver != null) receiver.activateOrder(order.Name);
        if (order.useCustomOrderBehavior && order.mainCustomOrderBehavior is { } behavior && behavior != null)
        {
            if (order.sendPlayerOnOrder) behavior.activateOrder(friend.friendTransform, playerTransform);
            else behavior.activateOrder(friend.friendTransform);
            // The behavior may answer with null. Then no target is set anywhere and the event
            // named orderName is not sent, but the events without a target still are.
            if (order.getCustomTargetFromBehavior) target = behavior.getCustomTarget(friend.friendTransform, playerTransform);
            if (target != null) behavior.setCustomTarget(target);
        }
        // Comes after the behavior has had its say, so the receiver gets the final target rather
        // than always the player.
        if (target != null && receiver != null) receiver.setCustomTarget(target);

        if (friend.friendRemoteEventSystem is { } events && events != null)
        {
            if (order.useRemoteEvent) order.remoteEventNameList.ForEach(events.callRemoteEvent);
            if (target != null && order.orderName != "")
            {
                Log.If(showDebugPrint, order.orderName);
                events.callRemoteEventWithTransform(order.orderName, target);
                // Calls the same event a second time, so the player's transform is the last one
                // its listeners get, even if the first call sent another target.
                if (order.sendPlayerTransformOnEvent) events.callRemoteEventWithTransform(order.orderName, playerTransform);
            }
            // These carry no argument either, like those of remoteEventNameList, but they go out
            // after the event with the target.
            if (order.useRemoteEventListToSendPlayer) order.remoteEventNameListToSendPlayer.ForEach(events.callRemoteEvent);
        }
        Say(friend, order.orderName);
        // Called once per follower: a general order to three of them calls it three times.
        if (order.useEventOnOrder) order.eventOnOrder.Call();
    }

    static void Say(friendInfo friend, string state)
    {
        // A follower without a row has no label to write on.
        if (friend.currentState != null) friend.currentState.Text = State + state;
    }

    /// <summary>
    /// Looks at inactive labels too, because followers can join while the page is hidden. A missing
    /// button or label gives an empty name.
    /// </summary>
    static string OrderOn(Button button) => button?.SceneObject.GetBelow<Label>(inactiveToo: true)?.Text ?? "";

    /// <summary>Wins those around for followers, if they are his friends.</summary>
    public void findFriendsInRadius(float radius)
    {
        List<Collider> around = [];
        Physics.OverlapSphere(playerTransform.Position, radius, around);
        // One character can be found through several colliders; Add returns false from the second
        // time on, so he is asked once.
        HashSet<findObjectivesSystem> asked = [];
        foreach (var collider in around)
            if (collider.SceneObject.GetBelow<findObjectivesSystem>() is { } mind && asked.Add(mind)) mind.checkTriggerInfo(mainCollider, true);
    }

    public void inputOpenOrCloseFriendListMenu()
    {
        // With no pauseManager the last test passes, and the page can still be opened.
        if (openMenuEnabled && friendManagerEnabled && pauseManager is not { openOrClosePlayerOpenMenuByNamePaused: true }) openOrCloseFriendMenu(!menuOpened);
    }

    public void openOrCLoseFriendMenuFromTouch() => openOrCloseFriendMenu(!menuOpened);
    public void closeFriendMenu() => openOrCloseFriendMenu(false);

    public void openOrCloseFriendMenu(bool state)
    {
        // Asking for the present state does nothing. Only opening has to ask the pause manager to
        // make way, and if it refuses, menuOpened stays false; closing is not refused.
        if (state == menuOpened || state && pauseManager is { } menus && !menus.MakeWayFor(menuPanelName)) return;

        // Set before the calls below, so that one of them coming back here with the same state
        // stops at the check above.
        menuOpened = state;
        pauseManager?.ShowPage(menuPanelName, friendsMenuContent, state, useBlurUIPanel);
        // While the player drives, the vehicle's camera and weapons have to pause with the page
        // and resume when it closes.
        if (playerControllerManager is { driving: true } driver) driver.getCurrentVehicle()?.Get<IKDrivingSystem>()?.setCameraAndWeaponsPauseState(state);
    }

    public void setUsedByAIState(bool state) => usedByAI = state;
    /// <summary>
    /// Leaves an open page open, and does not call eventIfSystemDisabled, which is looked at only
    /// in OnStart.
    /// </summary>
    public void setFriendManagerEnabledState(bool state) => friendManagerEnabled = state;
    public void setOpenMenuEnabled(bool state) => openMenuEnabled = state;

    /// <summary>
    /// Ties a follower to his row. The labels and buttons come with the copied row, and addFriend
    /// fills in the rest; without a row the labels are null and the button list is empty.
    /// </summary>
    public class friendInfo
    {
        public string Name = "";
        public Transform friendTransform;
        public Label nameText, currentState;
        public List<Button> orderButtonList = [];
        public SceneObject friendListElement;
        public remoteEventSystem friendRemoteEventSystem;
        public characterToReceiveOrders mainCharacterToReceiveOrders;
    }

    /// <summary>
    /// Describes what one order does. Each list, behavior and event takes effect only if its own
    /// flag is set.
    /// </summary>
    public class orderInfo
    {
        /// <summary>On the buttons, and for whoever receives it.</summary>
        public string Name = "";
        /// <summary>What he does then; his remote event of this name gets the target.</summary>
        public string orderName = "";
        public bool checkCharacterToReceiveOrdersComponent;
        public bool closeMenuOnOrderSelected;
        public bool useRemoteEvent;
        public List<string> remoteEventNameList = [];
        /// <summary>
        /// Has no effect while orderName is empty, as it uses the event of that name.
        /// </summary>
        public bool sendPlayerTransformOnEvent;
        public bool useRemoteEventListToSendPlayer;
        public List<string> remoteEventNameListToSendPlayer = [];
        public bool useCustomOrderBehavior;
        /// <summary>
        /// Read only when useCustomOrderBehavior is set and there is a behavior.
        /// </summary>
        public bool getCustomTargetFromBehavior;
        public bool sendPlayerOnOrder;
        public customOrderBehavior mainCustomOrderBehavior;
        public bool useEventOnOrder;
        public EventList eventOnOrder = new();
    }
}
