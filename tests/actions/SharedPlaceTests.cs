/*
 * Builds a small site with a player and, if wanted, a friend beside him, and checks the actions
 * that take two. A test calls Build, starts an action through Press, the sharedActionSystem or the
 * button, lets simulated time pass with Run or RunUntil, and then looks at where things and people
 * ended up. The shared and button properties look their component up on the player, so they are of
 * use only once Build has put it there. xUnit makes a new instance for each test, so who and
 * friend are not carried over from one to the next.
 */
namespace HollowHunt.Tests;

/// <summary>Places where two do what one can't, and the button that is told of them.</summary>
public class SharedPlaceTests : SceneTest
{
    readonly playerController who = new();
    /// <summary>
    /// Stays null when Build is told to leave the friend out, so only a test that builds with him
    /// may use it.
    /// </summary>
    SceneObject friend;

    sharedActionSystem shared => who.SceneObject.Get<sharedActionSystem>();
    sharedActionButtonActivator button => who.SceneObject.Get<sharedActionButtonActivator>();

    /// <summary>The player, a friend beside him, and what is built ahead of them.</summary>
    void Build(Action<Site> build, bool withFriend = true)
    {
        Site site = new();
        site.Block(Stuffs.Oak, new(0, -.5f, 0), new(60, 1, 60));
        build(site);
        foreach (var part in site.Finish()) Add(part);
        Add(new("Factions") { Factions.Make() });
        Add(PlayerTemplate.Make(who, fromBehind: true, new CloseCombat(), new TwoTogether(), new HoundShape()));
        if (withFriend)
        {
            friend = StandIn.Make(Survivor.Creature, new(1.4f, 0, 0));
            friend.Add(new characterFactionManager { factionName = Factions.Friends });
            Add(friend);
        }
        // Gives what was added .6 seconds to start and settle before a test acts on it.
        Run(.6f);
    }

    void Press() => who.SceneObject.Get<LayingHands>().Begin();

    [Theory, InlineData(true), InlineData(false)]
    public void Two_lift_a_gate_that_one_cannot(bool withFriend)
    {
        Build(site => HeavyGate.Build(site.At(0, 0, 1.6f)), withFriend);
        var gate = Scenes.Find<HeavyGate>().Transform;
        // Holds for the lone player too: the button is on either way, and only the height of the
        // gate tells whether the lift worked.
        Assert.True(button.buttonActive);
        Press();
        Run(5);
        Assert.Equal(withFriend, gate.Position.Y > 1.3f);
        if (!withFriend) return;

        // it stays open long enough to go through, and closes
        Run(4);
        Assert.True(gate.Position.Y > 1.9f);
        Run(22);
        Assert.InRange(gate.Position.Y, -.01f, .01f);
    }

    [Fact]
    public void Whoever_has_no_hands_is_offered_nothing_for_them()
    {
        Add(Controls.Manager(Capability.All));
        Build(site => HeavyGate.Build(site.At(0, 0, 1.6f)));
        var offered = Scenes.Find<OfferedDeed>().hint;
        // Toggling with the same name turns him into the hound and, the next time, back again, so
        // the three passes see man, hound, man.
        foreach (bool isHound in (bool[])[false, true, false])
        {
            RunUntil(() => offered.Active == !isHound, 2);
            who.Get<customCharacterControllerManager>().toggleCustomCharacterController(HoundShape.Hound);
            Run(.6f);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_gate_that_is_let_go_half_way_falls(bool becomesHound)
    {
        Build(site => HeavyGate.Build(site.At(0, 0, 1.6f)));
        var gate = Scenes.Find<HeavyGate>().Transform;
        Press();
        // The gate has to be well off the ground first, or its lying at zero afterwards would
        // prove nothing.
        RunUntil(() => gate.Position.Y > .5f, 5);
        if (becomesHound) who.Get<customCharacterControllerManager>().toggleCustomCharacterController(HoundShape.Hound);
        else friend.Get<ragdollActivator>().pushFullCharacter(new(1, 1, 0));
        Run(1);
        Assert.InRange(gate.Position.Y, -.01f, .01f);
        // When it is the friend who drops out, the player's own action must end as well.
        if (!becomesHound) Assert.False(who.actionActive);
    }

    [Fact]
    public void Out_of_a_friends_hands_he_gets_onto_the_wall()
    {
        Build(site => HighWall.Build(site.At(0, 0, 1.6f)));
        Press();
        RunUntil(() => !shared.sharedActionActive, 6);
        Run(.5f);
        Assert.InRange(who.Transform.Position.Y, Clips.WallHigh - .05f, Clips.WallHigh + .05f);
        // He must be able to move again and have a solid collider, since a trigger would not hold
        // him up on the wall.
        Assert.Equal((true, false), (who.canMove, who.mainCollider.IsTrigger));
        Assert.InRange(friend.Transform.Position.Y, -.05f, .05f);
    }

    [Fact]
    public void Of_several_places_the_nearest_one_of_the_right_name_is_used_and_some_only_once()
    {
        sharedActionZone Offer(float x, Pair pair)
        {
            var made = Company.Offer(pair, (new(0, 0, .4f), 0), (new(.9f, 0, .4f), 0));
            made.Transform.LocalPosition = new(x, 0, 0);
            Add(made);
            return made.Get<sharedActionZone>();
        }
        Build(static _ => { });
        // With the player at about 0 the distances are 2, 1 and .2. The closest offer bears
        // another name and is passed over; near wins the first time, switches itself off and
        // leaves far for the second.
        var far = Offer(-2, Pairs.Heave);
        var near = Offer(1, Pairs.Heave);
        var other = Offer(.2f, Pairs.LegUp);
        near.disableSharedActionZoneAfterUse = true;
        Run(.1f);
        sharedActionZone Used()
        {
            shared.setExternalCharacter(friend);
            shared.activateSharedActionByName(Pairs.Heave.Name);
            if (!shared.isLastSharedActionFound()) return null;

            var zone = shared.currentZone;
            // Breaks the action off at once, so that the next call starts with two who are free.
            shared.stopSharedActionDueToCharactersUnableToFinish();
            Run(.1f);
            return zone;
        }
        Assert.Equal(near, Used());
        Assert.Equal(far, Used());
        far.setSharedActionZoneEnabledState(false);
        Assert.Null(Used());
        Assert.True(other.isSharedActionZoneEnabled());
    }

    [Fact]
    public void What_is_offered_for_some_seconds_is_withdrawn_after_them()
    {
        Build(static _ => { });
        int told = 0;
        button.eventOnDisableActivator.AddListener(() => told++);
        // Without seconds after a semicolon the text is refused: the name stays empty and the
        // button off.
        button.setSharedActionNameAndEnableWithDuration("Heave");
        Assert.Equal(("", false), (button.sharedActionName, button.buttonActive));
        button.setSharedActionNameAndEnableWithDuration("Heave;1.5");
        Assert.Equal(("Heave", true), (button.sharedActionName, button.buttonActive));
        Run(1.3f);
        Assert.True(button.buttonActive);
        Run(.4f);
        // 1.7 seconds have passed of the 1.5 allowed. A count of exactly one also shows that the
        // refused text raised no event.
        Assert.Equal((false, 1), (button.buttonActive, told));

        // without anybody beside him the press comes to nothing
        int missed = 0;
        (button.useEventsItTargetNotDetected, button.currentExternalCharacter) = (true, null);
        button.eventsItTargetNotDetected.AddListener(() => missed++);
        button.activateSharedActionByName();
        Assert.Equal((1, false), (missed, shared.sharedActionActive));
    }
}
