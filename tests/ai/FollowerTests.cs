/*
 * Follows orders from the list of followers down to what a companion does in the world. Friend and
 * List make bare objects for the list itself, whose event handlers write into told. Win and WinOn
 * set up a real player and a Companion and make him join, after which a test moves the player with
 * Play and waits with RunUntil for the companion to catch up. Field is the ground for the two
 * tests that need no player.
 */
namespace HollowHunt.Tests;

/// <summary>Lists of followers, orders, and what comes of them.</summary>
public class FollowerTests : SceneTest
{
    readonly List<string> told = [];

    /// <summary>
    /// Makes a follower who understands just the given orders. An order such as "Wait" raises the
    /// event "Waiting", which writes a line like "C Wait Leader" into told: the follower, the
    /// order, and the one it came from.
    /// </summary>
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

    /// <summary>
    /// Builds the list with the parts it expects: one row that serves as the pattern for the
    /// followers' rows, and a second set of buttons for orders to all. The orderName has to match
    /// the name of the event that Friend registers, hence the same "ing" in both.
    /// </summary>
    static friendListManager List(params string[] orders)
    {
        SceneObject row = new("Row");
        friendListElement element = new();
        var info = element.friendListElementInfo;
        (info.nameText, info.currentState) = (new(), new());
        row.Add([new("Name") { info.nameText }, new("State") { info.currentState }]);
        row.Add(element);
        SceneObject all = new("All");
        List<Button> toAll = [];
        foreach (string order in orders)
        {
            info.orderButtonList.Add(Press(row, order));
            toAll.Add(Press(all, order));
        }
        friendListManager list = new()
        {
            friendManagerEnabled = true, friendListElement = row, orderButtonList = toAll,
            orderInfoList = [.. orders.Select(order => new friendListManager.orderInfo { Name = order, orderName = order + "ing" })]
        };
        Add(new("Leader") { list, all, new SceneObject("Rows") { row } });
        Run(.1f);
        return list;

        // Each button carries its order as the name of its object and as the text of a label below
        // it.
        static Button Press(SceneObject line, string order)
        {
            Button press = new();
            line.Add(new SceneObject(order) { press, new SceneObject("Text") { new Label { Text = order } } });
            return press;
        }
    }

    [Fact]
    public void Each_follower_has_one_row_and_hears_what_is_meant_for_him()
    {
        var list = List("Follow", "Wait", "Hide");
        SceneObject[] friends = [Friend("A", "Follow", "Wait"), Friend("B", "Follow"), Friend("C", "Follow", "Wait")];
        Assert.Null(list.getAllFriendList());
        foreach (var friend in friends) list.addFriend(friend);
        // Adding him a second time must not give him a second row; the list still equals the three
        // friends.
        list.addFriend(friends[0]);
        Assert.Equal(friends, list.getAllFriendList());
        // Index 1 is "Wait", which B does not understand, so his button for it is hidden. Of the
        // buttons for all, "Hide" is hidden because none of the three knows it.
        Assert.Equal([true, false, true], list.friendsList.Select(friend => friend.orderButtonList[1].SceneObject.Active));
        Assert.Equal([true, true, false], list.orderButtonList.Select(static order => order.SceneObject.Active));

        list.setIndividualOrder(list.friendsList[2].orderButtonList[1]);
        // Only C has heard anything. The rows of the others show "Following" from the moment they
        // were added, without an order having been sent.
        Assert.Equal(["C Wait Leader"], told);
        Assert.Equal(["State: Following", "State: Following", "State: Waiting"], list.friendsList.Select(friend => friend.currentState.Text));
        told.Clear();
        list.callToFriends();
        Assert.Equal(["A Follow Leader", "B Follow Leader", "C Follow Leader"], told);

        list.removeFriend(friends[0].Transform);
        // Removing A does not number the rest anew, so B keeps his 2. Only the next addition does,
        // which makes B the first and puts A at the end.
        Assert.StartsWith("2.-", list.friendsList[0].nameText.Text);
        list.addFriend(friends[0]);
        Assert.StartsWith("1.-", list.friendsList[0].nameText.Text);
        friends[1].Destroy();
        Run(.1f);
        // A destroyed follower leaves the list by himself, without removeFriend.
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
        // "dig" would be complete at 1 second, but "sing" takes its place at .6 and lasts until
        // 1.6. At 1.2 something is therefore still in process, at 1.8 nothing is, and the handler
        // of "dig" has never been called.
        characterToReceiveOrders receiver = new() { characterOrderInfoList = [Lasting("dig", 1), Lasting("sing", 1), Lasting("fly", 1, isOn: false)] };
        Add(new("Friend") { receiver });
        receiver.activateOrder("dig");
        Run(.6f);
        receiver.activateOrder("sing");
        receiver.activateOrder("fly");
        // An order that is switched off counts as one he does not have, and activating it does not
        // disturb "sing".
        Assert.False(receiver.containsOrderName("fly"));
        Run(.6f);
        Assert.True(receiver.isOrderInProcess());
        Run(.6f);
        Assert.False(receiver.isOrderInProcess());
        Assert.DoesNotContain("dig", told);
    }

    /// <summary>
    /// Needs a companion and a player already in the scene. The player is set two paces in front of
    /// him: a companion at (2, 0, -2) turned by 180 degrees gets him at about (2, 0, -4). Both
    /// sides are then checked, the Leader of the companion and the list of the player.
    /// </summary>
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
        foreach (var part in EveryScene.Complete(House.Recipe).Build(null)) Add(part);
        Run(.5f);
        var companion = Win();
        // After "walk" come x and z, after "look" a point with x, y and z. The waits leave time
        // for the doors and the ride, and for the companion to get in and out behind the player.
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
        // The lower bound shows that he does not stand inside the player, the upper one that he
        // came up too.
        Assert.InRange(Vector3.Distance(leader, companion.Transform.Position), .6f, 4);
    }

    [Fact]
    public void One_becomes_a_hound_when_he_is_told_to_runs_along_bites_and_is_himself_again()
    {
        Site site = new();
        site.Block(Stage.Floor, new(0, -.5f, 0), new(60, 1, 60), Ground.Concrete);
        var wren = WinOn(site, Followers.MakeWren(new(2, 0, -2), 180));
        var orders = wren.Leader.Get<friendListManager>();
        var body = wren.Get<playerController>();
        orders.setGeneralOrderByName("Be a hound");
        Run(.5f);
        // The bone belongs to the hound's skeleton, so finding it shows that the body has really
        // changed.
        Assert.NotNull(body.animator.GetBone("Tail 1"));
        Play("at 0 0 16 0");
        // The player has been moved far ahead, and six seconds are enough only for one who runs.
        RunUntil(() => Vector3.Distance(wren.Transform.Position, wren.Leader.Transform.Position) < 3.5f, 6);

        var foe = Fighter.Make(Fighter.Fists, isFriend: false, new(0, 0, 25), 180);
        Add(foe);
        Run(.5f);
        float whole = foe.Who.Get<health>().healthAmount;
        orders.setGeneralOrderByName("Attack");
        RunUntil(() => foe.Who.Get<health>().healthAmount < whole - 40, 15);
        Assert.Equal("Attacking", wren.State);

        // The foe is put out of the way first, so that the change back does not happen in the
        // middle of a fight.
        foe.Who.Get<health>().killByButton();
        Run(2);
        orders.setGeneralOrderByName("Be yourself");
        Run(.5f);
        Assert.True(body.animator.Skeleton.IsHuman && wren.Get<FightMind>().Enabled);
    }

    static Companion WinOn(Site site, params Capability[] others) => WinOn(site, Companion.Make("Vera", null, Fighter.Fists, new(2, 0, -2), 180), others);

    /// <summary>
    /// Sets up the ground, the map for finding ways, the factions, the controls and the player, and
    /// adds the companion last. Followers is put in front of the other capabilities because Win
    /// needs the friendListManager. Things that stand about, such as a car, are added by the test
    /// before it calls this.
    /// </summary>
    static Companion WinOn(Site site, SceneObject whom, params Capability[] others)
    {
        Capability[] skills = Capability.With([new Followers(), .. others]);
        foreach (var part in site.Finish()) Add(part);
        Add(new("Ground") { new NavSurface { BakedLayers = GameLayers.Built } });
        Add(new("Factions") { Factions.Make() });
        Add(new("Players") { new playerCharactersManager { searchPlayersAtStart = true } });
        Add(Controls.Manager(skills));
        Add(PlayerTemplate.Make(fromBehind: true, capabilities: skills));
        Add(whom);
        Run(.5f);
        return Win();
    }

    [Fact]
    public void A_companion_walks_round_a_parked_car_and_leaves_it_where_it_stands()
    {
        Site site = new();
        site.Block(Stage.Floor, new(0, -.5f, 0), new(60, 1, 60), Ground.Concrete);
        var car = Estate.Make();
        car.Transform.Position = new(2, .1f, 8);
        Add(car);
        var companion = WinOn(site);
        // The car at z 8 stands right between the player's first place at z 1 and the second at z
        // 16.
        Play("at 2 0 1 0");
        Run(3);
        // Measured only after three seconds, so that the car's settling on its wheels is not taken
        // for a push.
        var stands = car.Transform.Position;
        Play("at 2 0 16 0");
        RunUntil(() => Vector3.Distance(companion.Transform.Position, companion.Leader.Transform.Position) < 3, 12);
        Assert.InRange(Vector3.Distance(stands, car.Transform.Position), 0, .3f);
    }

    [Fact]
    public void Whoever_waits_gets_in_once_he_hears_the_horn()
    {
        Site site = new();
        site.Block(Stage.Floor, new(0, -.5f, 0), new(60, 1, 60), Ground.Concrete);
        var car = Estate.Make();
        car.Transform.Position = new(0, .1f, 14);
        Add(car);
        var companion = WinOn(site, new Driving());
        // Given before the player walks off, so that the companion stays behind and does not get
        // in with him.
        companion.Leader.Get<friendListManager>().setGeneralOrderByName(Commands.Wait.Name);
        Play("""
            walk -2 9
            walk -2 13.6
            look 0 1.2 14
            wait .4
            key E
            wait 5
            """);
        // Being called must be what brings him: until the horn sounds he has not got in.
        Assert.False(companion.Get<playerController>().driving);
        Play("key N");
        RunUntil(() => companion.Get<playerController>().driving, 20);
    }

    [Fact]
    public void A_companion_climbs_up_a_ladder_to_the_player_and_down_again()
    {
        Site site = new();
        // The block is 3 high and reaches from z 3 to z 9, with the ladder at its near side and
        // the player set on top.
        site.Block(Stage.Floor, new(0, -.5f, 0), new(40, 1, 40), Ground.Concrete).Block(Stage.Floor, new(0, 1.5f, 6), new(6, 3, 6), Ground.Concrete);
        Ladders.Ladder(site.At(0, 0, 3), 3);
        var companion = WinOn(site, new Ladders());
        Play("at 0 3.1 7 0");
        // Climbing is waited for by itself, since a height of 2.9 alone would not show which way
        // he got there.
        RunUntil(() => companion.Get<playerController>().Claims.Meanwhile.HasFlag(While.Climbing), 10);
        RunUntil(() => companion.Transform.Position.Y > 2.9f && companion.Get<playerController>().playerOnGround, 10);
        Play("at 0 0 -4 0");
        RunUntil(() => companion.Get<playerController>().Claims.Meanwhile.HasFlag(While.Climbing), 10);
        bool IsNear() => companion.Transform.Position.Y < .1f && Vector3.Distance(companion.Transform.Position, companion.Leader.Transform.Position) < 4;
        RunUntil(IsNear, 20);

        // whoever falls in a fight comes after him when he is back on his feet
        companion.Get<health>().killCharacterWithHealthManagement();
        Run(.5f);
        Assert.Equal("Down", companion.State);
        Play("at 9 0 -9 0");
        // Nothing here revives him; he has to get up by himself and then find the player, who has
        // meanwhile been moved away.
        RunUntil(() => !companion.Get<health>().dead, 15);
        RunUntil(IsNear, 15);
        Assert.Equal("Following", companion.State);
    }

    /// <summary>
    /// The collider is 1 high with its centre at -.5, so its upper side lies at height 0.
    /// </summary>
    static void Field()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(70, 1, 70) }] });
        Add(new("Map") { new NavSurface { BakedLayers = GameLayers.Built } });
        Add(new("Factions") { Factions.Make() });
    }

    [Fact]
    public void Whoever_is_told_to_fires_so_many_rounds_and_lets_go_of_the_trigger()
    {
        Field();
        var whole = Add(Fighter.Make(Firearms.Pistol.Thing.Name, isFriend: true, default));
        var hub = whole.GetBelow<playerComponentsManager>();
        var guns = hub.mainPlayerWeaponsManager;
        shootFireWeaponSimpleAIAction fires = new()
        {
            useUpdateSystemCoroutine = true, useAmountOfProjectilesToShoot = true, amountOfProjectilesToShoot = 3, mainPlayerWeaponsManager = guns,
            mainFindObjectivesSystem = hub.mainFindObjectivesSystem, useEventOnEndAction = true
        };
        fires.eventOnEndAction.AddListener(() => told.Add("end"));
        hub.SceneObject.Add(fires);
        Run(1);
        hub.mainFindObjectivesSystem.setDrawOrHolsterWeaponState(true);
        // With his own behaviour paused, the shots that are counted are those of the action. The
        // weapon must be in his hand before the action starts, which is why the test waits for it.
        hub.mainFindObjectivesSystem.setBehaviorStatesPausedState(true);
        RunUntil(guns.isPlayerCarringWeapon);
        fires.startAIAction();
        fires.setCustomTarget(Add(new("Target") { Position = new(0, 0, 9) }).Transform);
        Assert.True(fires.actionActive);
        RunUntil(() => !fires.actionActive);
        Assert.Equal(3, guns.getLastAmountOfFiredProjectiles());
        Run(1);
        // Another second later the count is still 3, so the trigger has been let go and not just
        // the action marked as finished.
        Assert.Equal((3, false, false), (guns.getLastAmountOfFiredProjectiles(), guns.isCharacterShooting(), guns.isAimingWeapons()));
        // Ending an action that is already over must not raise the event again; told holds a
        // single "end".
        fires.endAIAction();
        Assert.Equal(["end"], told);
    }

    [Fact]
    public void Whoever_looks_for_a_vehicle_passes_by_those_that_are_taken_or_have_no_wheel_to_sit_at()
    {
        Field();
        SceneObject taken = Estate.Make(), free = Estate.Make();
        // Seen from the companion at the origin, the taken car is about 7 away and the free one
        // 16. He must choose the farther one because the nearer is in use.
        taken.Transform.Position = new(-6, .1f, 4);
        free.Transform.Position = new(0, .1f, 16);
        Add(taken);
        Add(free);
        var companion = Add(Companion.Make("Vera", null, Fighter.Fists, default, 0)).GetBelow<Companion>();
        Run(.5f);
        taken.Get<vehicleHUDManager>().setUsedByAIState(true);
        companion.Get<playerController>().canDrive = true;
        var search = companion.Get<handleVehicleAIBehavior>();
        search.activateAIBehavior();
        Run(.2f);
        Assert.Equal(free.Transform, search.currentVehicleToGet);
        RunUntil(() => free.Get<vehicleHUDManager>().getCurrentDriver() == companion.SceneObject, 20);
        Assert.True(search.characterOnVehicle);

        companion.Get<findObjectivesSystem>().getOffFromVehicle();
        Run(5);
        // Without any seats the free car is of no use either, and the other is still marked as
        // taken. The search then has to give up and say so through its event.
        free.Get<vehicleHUDManager>().IKDrivingManager.IKVehiclePassengersList.Clear();
        search.eventOnNoVehicleToPickFromScene.AddListener(() => told.Add("none"));
        search.activateAIBehavior();
        RunUntil(() => told.Count > 0, 20);
        Assert.False(search.characterOnVehicle);
    }
}
