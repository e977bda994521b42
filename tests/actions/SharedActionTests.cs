/*
 * Puts the player next to a second character and checks the paired actions they perform: which one
 * is chosen, whether both take part, and that both are released afterwards. The constructor builds
 * the ground, the manager and the player, then calls Meet for a survivor facing him; tests that
 * need another partner call Meet again, which replaces the first. Press starts the deed, Acts
 * tells whether a character is still in one, and State captures the player's condition for
 * comparison before and after.
 */
namespace HollowHunt.Tests;

/// <summary>What the player does together with somebody, and how it ends whatever happens to them.</summary>
public class SharedActionTests : SceneTest
{
    readonly playerController who = new();
    SceneObject other;

    public SharedActionTests()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        Capability[] all = [new CloseCombat(), new TwoTogether()];
        Add(Controls.Manager(all));
        Add(PlayerTemplate.Make(who, fromBehind: true, all));
        Meet(Survivor.Creature, 180);
    }

    /// <summary>Somebody a step ahead of the player.</summary>
    void Meet(Creature kind, float heading, Action<SceneObject> change = null)
    {
        // The former partner must be gone at once, or two would stand on the same spot. On the
        // constructor's call there is none yet.
        other?.DestroyNow();
        other = StandIn.Make(kind, new(0, 0, 1.2f));
        other.Transform.LocalAngles = new(0, heading, 0);
        // Changes are made before the character joins the scene, so added components are there
        // from its first moment.
        change?.Invoke(other);
        Add(other);
        Run(.4f);
    }

    void Press() => who.SceneObject.Get<LayingHands>().Begin();

    bool Acts(SceneObject one) => one.Get<sharedActionSystem>().sharedActionActive;
    /// <summary>
    /// Joined into one string, so a single comparison shows whether control, input, collider and
    /// camera have all come back to what they were.
    /// </summary>
    string State => string.Join(' ', who.canMove, who.actionActive, who.playerActionsInputEnabled, who.mainCollider.IsTrigger,
        ((playerCamera)who.playerCameraManager).currentStateName);

    static void BeFriends(SceneObject one)
    {
        one.Add(new characterFactionManager { factionName = Factions.Friends });
        Patient.Give(one);
    }

    [Theory]
    [InlineData(180, "Throw Over", false)]
    [InlineData(0, "Take Down", true)]
    public void Whoever_faces_him_is_thrown_and_whoever_turns_his_back_is_taken_down(float heading, string expected, bool dies)
    {
        // The player looks along +Z, so a heading of 180 faces him and 0 shows him the back.
        Meet(Survivor.Creature, heading);
        string before = State;
        Press();
        Assert.Equal((true, true), (Acts(who.SceneObject), Acts(other)));
        Assert.Equal(expected, other.Get<sharedActionSystem>().currentActionInfo.Name);
        var life = other.Get<health>();
        RunUntil(() => life.healthAmount < 100, 4);
        Assert.Equal(dies, life.dead);
        RunUntil(() => !who.actionActive, 3);
        Run(.3f);
        Assert.Equal((false, before), (Acts(who.SceneObject), State));
    }

    [Theory]
    [InlineData(180, "Throw over")]
    [InlineData(0, "Take down")]
    public void He_reads_what_his_hands_could_do(float heading, string deed)
    {
        Meet(Survivor.Creature, heading);
        Assert.Equal(deed, who.SceneObject.Get<LayingHands>().Offer());
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text == deed);
    }

    [Theory]
    [InlineData("Survivor")]
    [InlineData("Pip")]
    public void Their_hands_meet_whatever_their_size(string name)
    {
        Meet(name == "Pip" ? Pip.Creature : Survivor.Creature, 180, BeFriends);
        // With a single name left in the random list, the second press can only lead to the
        // handshake. The first is spent on helping up the friend, who sits.
        other.Get<sharedActionSystem>().randomSharedActionInfoList[0].randomSharedActionNameList = [Pairs.ShakeHands.Name];
        RunUntil(() => other.Get<Patient>().Sits, 2);
        Press();
        Assert.Equal(Pairs.HelpUp.Name, other.Get<sharedActionSystem>().currentActionInfo.Name);
        RunUntil(() => !Acts(other), 5);
        Run(.5f);
        Press();
        Run(1.3f);
        Assert.True(Acts(other));
        Vector3 Palm(SceneObject one) => one.Get<Animator>().GetBone(Bone.RightHand).Position;
        Assert.InRange(Vector3.Distance(Palm(who.SceneObject), Palm(other)), 0, .2f);
        foreach (var one in (SceneObject[])[who.SceneObject, other]) Assert.InRange(one.Transform.Position.Y, -.03f, .03f);
    }

    [Theory]
    [InlineData("dies")]
    [InlineData("vanishes")]
    [InlineData("is pushed")]
    [InlineData("is struck")]
    [InlineData("he dies")]
    [InlineData("he is pushed")]
    public void When_one_is_torn_out_of_it_the_other_is_free_at_once(string what)
    {
        string before = State;
        Press();
        Run(.5f);
        Assert.True(who.actionActive && Acts(other));
        // The prefix "he " picks the player as the one torn out; removing it leaves the same four
        // words for either side.
        var torn = what.StartsWith("he ") ? who.SceneObject : other;
        switch (what.Replace("he ", ""))
        {
            case "dies": applyDamage.killCharacter(torn); break;
            case "vanishes": torn.Destroy(); break;
            case "is pushed": torn.Get<ragdollActivator>().pushFullCharacter(new(2, 1, 0)); break;
            case "is struck": torn.Get<playerActionSystem>().forceActivateCustomAction("Stagger"); break;
        }
        Run(.25f);
        if (torn == other)
        {
            Assert.Equal((false, false), (Acts(who.SceneObject), who.actionActive));
            Run(.3f);
            Assert.Equal(before, State);
        }
        else Assert.Equal((false, false), (Acts(other), other.Get<playerController>().actionActive));
    }

    [Fact]
    public void A_request_that_is_refused_changes_nothing()
    {
        Press();
        Run(.3f);
        var shared = other.Get<sharedActionSystem>();
        var (content, first) = (shared.currentSharedActionContent, shared.firstCharacter);
        int told = 0;
        (shared.useEventsOnSharedActionConditionNotAchieved, shared.eventsOnSharedActionConditionNotAchieved) = (true, new());
        shared.eventsOnSharedActionConditionNotAchieved.AddListener(() => told++);
        // The throw is still under way, so every name is refused, known or not, and each refusal
        // raises the event once: hence Pairs.All.Length + 1. The content and first character noted
        // above must survive, and the throw must still land.
        foreach (var pair in Pairs.All) shared.activateSharedActionByName(pair.Name);
        shared.activateSharedActionByName("Nothing of this name");
        Assert.Equal((Pairs.All.Length + 1, content, first, false, true), (told, shared.currentSharedActionContent, shared.firstCharacter,
            shared.lastSharedActionFound, Acts(other)));
        RunUntil(() => !Acts(other), 3);
        Assert.True(other.Get<health>().healthAmount < 100);
    }

    [Fact]
    public void Nobody_reaches_through_a_wall()
    {
        // The wall stands at z = .6, halfway to the partner at 1.2, and reaches from the ground to
        // a height of 3.
        Add(new("Wall") { Position = new(0, 1.5f, .6f), Parts = [new BoxCollider { Size = new(4, 3, .1f) }] });
        Run(.1f);
        Press();
        Assert.False(Acts(other));
    }

    [Fact]
    public void What_must_be_true_of_them_must_all_be_true()
    {
        sharedActionContent content = new();
        sharedActionContent.sharedActionConditionStatInfo strong = new() { statName = "Strength", statIsAmount = true,
            checkStatIsHigher = true, statAmount = 10 };
        content.sharedActionConditionStatInfoList.Add(strong);
        var shared = other.Get<sharedActionSystem>();
        var info = shared.sharedActionSystemInfoList.Find(known => known.Name == Pairs.ThrowOver.Name);
        shared.setExternalCharacter(who.SceneObject);
        // Tries the action once and reports whether it was accepted. It is then stopped and given
        // .1 s, so that a running action cannot be what refuses the next try.
        bool Plays()
        {
            shared.activateSharedActionByName(info.Name);
            bool plays = shared.isLastSharedActionFound();
            shared.stopSharedActionDueToCharactersUnableToFinish();
            Run(.1f);
            return plays;
        }
        Assert.True(Plays());
        info.useProbabilityToUseAction = true;
        // Many tries are needed to notice a small chance: at 1 percent, all 300 would fail only
        // about one time in twenty.
        for (int i = 0; i < 300; i++) Assert.False(Plays());
        info.probabilityToUseAction = 100;
        var own = info.mainSharedActionContent;
        (own.checkCharacterStats, own.sharedActionConditionStatInfoList) = (true, content.sharedActionConditionStatInfoList);
        // nor do right hands make up for it
        own.checkWeaponsOnFirstCharacter = true;
        // Probability no longer stands in the way, so the refusal comes from the strength
        // demanded, at least until stats are ignored. The weapon check still counts then: it
        // passes as it is and fails once a fire weapon is required.
        Assert.False(Plays());
        shared.ignoreStatsCheckEnabled = true;
        Assert.True(Plays());
        own.useFireWeaponOnFirstCharacter = true;
        Assert.False(Plays());
    }
}
