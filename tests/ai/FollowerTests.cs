namespace HollowHunt.Tests;

/// <summary>Lists of followers, orders, and what comes of them.</summary>
public class FollowerTests : SceneTest
{
    readonly List<string> told = [];

    SceneObject Friend(string name, params string[] orders)
    {
        remoteEventSystem events = new();
        characterToReceiveOrders receiver = new()
        {
            characterOrderInfoList = [.. orders.Select(order => new characterToReceiveOrders.characterOrderInfo { Name = order })]
        };
        SceneObject friend = new(name)
        {
            new playerComponentsManager { mainRemoteEventSystem = events, mainCharacterToReceiveOrders = receiver }, events, receiver
        };
        foreach (string order in orders)
        {
            remoteEventSystem.eventInfo heard = new() { Name = order + "ing", useTransformOnEvent = true };
            heard.eventToActiveTransform.AddListener(target => told.Add($"{name} {order} {target.Name}"));
            events.eventInfoList.Add(heard);
        }
        return Add(friend);
    }

    static friendListManager List(params string[] orders)
    {
        SceneObject row = new("Row");
        friendListElement element = new();
        var info = element.friendListElementInfo;
        (info.nameText, info.currentState) = (new(), new());
        row.Add([new("Name") { info.nameText }, new("State") { info.currentState }]);
        row.Add(element);
        foreach (string order in orders)
        {
            Button press = new();
            info.orderButtonList.Add(press);
            row.Add(new SceneObject(order) { press, new SceneObject("Text") { new Label { Text = order } } });
        }
        friendListManager list = new()
        {
            friendManagerEnabled = true, friendListElement = row,
            orderInfoList = [.. orders.Select(order => new friendListManager.orderInfo { Name = order, orderName = order + "ing" })]
        };
        Add(new("Leader") { list, new SceneObject("Rows") { row } });
        Run(.1f);
        return list;
    }

    [Fact]
    public void Each_follower_has_one_row_and_hears_what_is_meant_for_him()
    {
        var list = List("Follow", "Wait");
        SceneObject[] friends = [Friend("A", "Follow", "Wait"), Friend("B", "Follow"), Friend("C", "Follow", "Wait")];
        Assert.Null(list.getAllFriendList());
        foreach (var friend in friends) list.addFriend(friend);
        list.addFriend(friends[0]);
        Assert.Equal(friends, list.getAllFriendList());
        Assert.Equal([true, false, true], list.friendsList.Select(friend => friend.orderButtonList[1].SceneObject.Active));

        list.setIndividualOrder(list.friendsList[2].orderButtonList[1]);
        Assert.Equal(["C Wait Leader"], told);
        Assert.Equal(["State: Following", "State: Following", "State: Waiting"], list.friendsList.Select(friend => friend.currentState.Text));
        told.Clear();
        list.callToFriends();
        Assert.Equal(["A Follow Leader", "B Follow Leader", "C Follow Leader"], told);

        list.removeFriend(friends[0].Transform);
        Assert.StartsWith("2.-", list.friendsList[0].nameText.Text);
        list.addFriend(friends[0]);
        Assert.StartsWith("1.-", list.friendsList[0].nameText.Text);
        friends[1].Destroy();
        Run(.1f);
        Assert.Equal([friends[2], friends[0]], list.getAllFriendList());
        list.removeAllFriends();
        Assert.False(list.anyFriendOnList());
    }

    [Fact]
    public void A_new_order_that_takes_time_replaces_the_one_before()
    {
        characterToReceiveOrders.characterOrderInfo Lasting(string name, float seconds, bool isOn = true)
        {
            characterToReceiveOrders.characterOrderInfo order = new()
            {
                Name = name, orderEnabled = isOn, useOrderActionDuration = true, orderActionDuration = seconds
            };
            order.eventOnOrderActionComplete.AddListener(() => told.Add(name));
            return order;
        }
        characterToReceiveOrders receiver = new() { characterOrderInfoList = [Lasting("dig", 1), Lasting("sing", 1), Lasting("fly", 1, isOn: false)] };
        Add(new("Friend") { receiver });
        receiver.activateOrder("dig");
        Run(.6f);
        receiver.activateOrder("sing");
        receiver.activateOrder("fly");
        Assert.False(receiver.containsOrderName("fly"));
        Run(.6f);
        Assert.True(receiver.isOrderInProcess());
        Run(.6f);
        Assert.False(receiver.isOrderInProcess());
        Assert.DoesNotContain("dig", told);
    }

    static Companion Win()
    {
        var companion = Scenes.Find<Companion>(inactiveToo: true);
        var player = Qorvel_Utils.findMainPlayerOnScene();
        player.Transform.Position = companion.Transform.Position + companion.Transform.Forward * 2;
        Run(.5f);
        companion.Join(player);
        Run(.2f);
        Assert.Equal(player, companion.Leader);
        Assert.True(player.Get<friendListManager>().checkIfContains(companion.Transform));
        return companion;
    }

    [Fact]
    public void A_companion_comes_along_by_lift_and_keeps_out_of_the_corner_where_the_player_stands()
    {
        foreach (var part in House.Recipe.Build(null)) Add(part);
        Run(.5f);
        var companion = Win();
        Play("""
            walk 0 4.4
            wait 1
            walk 0 2.5
            look 1 1.2 1.6
            wait .3
            key E
            wait 3
            walk 0 .1
            wait 3
            look 1.2 1.4 .35
            wait .3
            key E
            wait 1
            click "1"
            wait 8
            walk 0 4
            walk 0 9
            wait 2
            """);
        var leader = companion.Leader.Transform.Position;
        Assert.True(leader.Y > 3, "the lift has brought him up");
        Assert.InRange(Vector3.Distance(leader, companion.Transform.Position), .6f, 4);
    }
}
