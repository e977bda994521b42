using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>One key for whoever stands before one: throw him, take him down, help him up, shake his hand.</summary>
sealed class TwoTogether : Capability
{
    public static readonly SceneRecipe Recipe = new("Two together", () => Yard.Build(new CloseCombat(), new TwoTogether()));

    const string Action = "Lay hands on somebody";

    public override string Name => "Two together";

    public override KeyAction[] Keys =>
    [
        new(Action, KeyCode.P, joystickButtons.X)
        {
            During = While.OnGround | While.FreeHands | While.Fists | While.World | While.InReach,
            OnPad = While.OnGround | While.FreeHands | While.Fists | While.World | While.Plain, Pressed = c => new() { c.SceneObject.Get<LayingHands>().Begin }
        },
    ];

    public override Moves Moves(Creature who) => new()
    {
        States = [.. Company.States, new(Clips.SitHurt.Name, Clips.SitHurt) { Next = [new("Grounded", .4f, "!Action Active")] }],
        Meanwhile = [new(Clips.Grasp.Name, Clips.Grasp) { Next = [new("Nothing", .15f) { After = .9f }] }],
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var body = character.SceneObject;
        Actions.Add(body, Clips.Grasp.Name, Clips.Grasp.Length * .9f, onTheWay: true);
        Company.Give(body);
        // nobody comes to an end that he hasn't seen coming
        (body.Get<sharedActionSystem>().useActionsToIgnoreList, body.Get<sharedActionSystem>().actionsToIgnoreList) = (true, [Pairs.TakeDown.Name]);
        sharedActionButtonActivator button = new();
        // places can offer something for some seconds only
        button.eventToSendNewActionName = new() { button.setSharedActionNameAndEnableWithDuration };
        body.Add(button);
        LayingHands hands = new();
        body.Add(hands);
        player.Add(OfferedDeed.Make(character, hands, Action));
        body.Add(new BesideBoth());
    }

    public override string Hint => "The gate and the wall take two: have a friend near";

    /// <summary>A friend to greet, one who can't get up, and two who don't look where they should.</summary>
    public override Corner Corner => new(24, 13, at =>
    {
        HeavyGate.Build(at.At(9, 0, 7));
        at.Put(Friend(new(7.4f, 0, 5.4f), 0));
        HighWall.Build(at.At(-9.5f, 0, 6));
        at.Put(Friend(new(-8, 0, 4.6f), 0));

        at.Put(Friend(new(-5, 0, 4), 180));
        var hurt = Friend(new(-2.4f, 0, 4.4f), 180);
        Patient.Give(hurt);
        at.Put(hurt);
        at.Put(StandIn.Make(MrLong.Creature, new(2, 0, 6)));
        at.Put(StandIn.Make(Survivor.Creature, new(5, 0, 5), default, new(0, 0, 4), new(-3, 0, 4)));
    });

    static SceneObject Friend(Vector3 place, float heading)
    {
        var friend = StandIn.Make(Survivor.Creature, place);
        friend.Tag = Qorvel_Utils.getFriendTag();
        friend.Add(new characterFactionManager { factionName = Factions.Friends });
        friend.Transform.LocalAngles = new(0, heading, 0);
        return friend;
    }
}
