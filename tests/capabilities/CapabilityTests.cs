/*
 * Checks that capabilities, which add keys, animation states and numbered poses to a character,
 * can live side by side. One test plays a small capability of its own through an animator, to show
 * that what it declares is really done. The other two play nothing: they gather what the game's
 * capabilities declare and look for clashes, one among keys and buttons, the other among names and
 * numbers. They report the clashing entries in the failure message, so a new capability that picks
 * a taken key or number is named there.
 */
namespace HollowHunt.Tests;

public class CapabilityTests : SceneTest
{
    /// <summary>
    /// Its numbers and names are the ones the first test sets: 7 for "Idle ID", 99 for "Weapon ID"
    /// and the parameter "Waving". Change one here and the test must change with it. "!Waving" is
    /// the condition that leads back to "Grounded" once the flag is off.
    /// </summary>
    sealed class Waving : Capability
    {
        public override string Name => "Waving";
        public override KeyAction[] Keys => [new("Wave", KeyCode.K) { Pressed = c => new() { c.mainPlayerController.inputJump } }];
        public override Moves Moves(Creature who) => new()
        {
            Parameters = ["Waving"],
            States = [new("Bowing", Clips.Talk) { Next = [new("Grounded", .1f, "!Waving")] }], FromGround = [new("Bowing", .1f, "Waving")],
            Standing = [new(7, Clips.CrouchIdle)], Holds = [new(Holding.Both, "Flag", "Weapon ID", 99, Clips.HoldLamp)],
        };
    }

    [Fact]
    public void What_a_capability_adds_is_done_by_a_body_that_has_it()
    {
        Animator animator = new() { Machine = CharacterStates.For(Survivor.Creature, new Waving()) };
        Add(new("Body") { animator });
        // Advances in steps of .02 seconds. The bound is .001 and not 0 because repeated
        // subtraction leaves a tiny rest: .1 takes five steps, and the rest must not start a
        // sixth.
        void Pass(float seconds)
        {
            for (; seconds > .001f; seconds -= .02f) animator.Advance(.02f);
        }

        // The pose settles before the height of the head is read, since that height is the measure
        // for the crouch below.
        Pass(.1f);
        float high = animator.GetBone(Bone.Head).Position.Y;
        animator.SetFloat("Idle ID", 7);
        Pass(.3f);
        Assert.True(animator.GetBone(Bone.Head).Position.Y < high - .3f);

        // Both are set at once because they act on different layers: "Waving" moves the body to
        // "Bowing", while "Weapon ID" picks the hold on "Arms". The .3 seconds outlast the fade of
        // .1.
        animator.SetFloat("Weapon ID", 99);
        animator.SetBool("Waving", true);
        Pass(.3f);
        Assert.True(animator.CurrentState().Is("Bowing"));
        Assert.True(animator.CurrentState(animator.LayerIndex("Arms")).Is("Flag"));
        animator.SetBool("Waving", false);
        Pass(.3f);
        Assert.True(animator.CurrentState().Is("Grounded"));
    }

    [Fact]
    public void A_key_means_one_thing_at_a_time()
    {
        // Gives each way to start an action together with the states in which that way counts.
        // Keys and the wheel go by During, a button by OnPad, and what is not set is left out. An
        // action with key K and nothing else gives one pair, "key K" with its During.
        static IEnumerable<(string, While During)> Ways(KeyAction action) =>
        [
            .. action.Key == KeyCode.None ? [] : ((string, While)[])[($"key {action.Key}", action.During)],
            .. action.Button == inputManager.joystickButtons.None ? [] : ((string, While)[])[($"button {action.Button}", action.OnPad)],
            .. action.WheelAway == null ? [] : ((string, While)[])[("wheel away", action.During)],
            .. action.WheelNear == null ? [] : ((string, While)[])[("wheel near", action.During)],
        ];
        // the hunted, the Yard, and whoever lives in the village
        foreach (var capabilities in (Capability[][])[[], [.. Capability.WithEveryKey.Append(new Stomping()).DistinctBy(one => one.Name)],
            Newcomer.Abilities(isHunted: false), Newcomer.Abilities(isHunted: true)])
        {
            (string Name, string Way, While During)[] all =
                [.. Controls.Pages(capabilities).SelectMany(page => page.Actions)
                    .SelectMany(action => Ways(action).Select(way => (action.Name, way.Item1, way.During))),
                // guns are drawn by their numbers
                .. Enumerable.Range(1, Firearms.All.Length).Select(number => ("a gun", $"key Alpha{number}", While.OnFoot | While.Gun | While.FreeHands))];
            // Compares each entry with the later ones, so a pair is seen once and nothing is held
            // against itself: three entries give 0-1, 0-2 and 1-2. Sharing a key is allowed as
            // long as the two states cannot meet.
            var twice = from i in Enumerable.Range(0, all.Length) from other in all.Skip(i + 1)
                        where all[i].Way == other.Way && all[i].During.Meets(other.During) select $"{other.Way}: {all[i].Name}, {other.Name}";
            Assert.True(!twice.Any(), $"two meanings at once:\n{string.Join("\n", twice)}");
        }
    }

    /// <summary>Files that know nothing of each other must not choose the same names and numbers.</summary>
    [Fact]
    public void Capabilities_do_not_get_in_each_others_way()
    {
        // Groups equal values and keeps those that occur more than once: 0, 1, 2, 2 fails and
        // names 2.
        static void Differ<T>(IEnumerable<T> all, string what)
        {
            var twice = all.GroupBy(x => x).Where(g => g.Count() > 1).Select(g => g.Key);
            Assert.True(!twice.Any(), $"{what} given out twice: {string.Join(", ", twice)}");
        }

        Differ(Controls.Pages(Capability.WithEveryKey).Select(p => p.Name), "pages of keys");
        Differ(Controls.Pages(Capability.WithEveryKey).SelectMany(p => p.Actions).Select(a => a.Name), "actions");
        // Goes by names, so two names for one value give that value twice. Combinations of several
        // bits are left out, as they share bits on purpose.
        Differ(Enum.GetNames<While>().Select(Enum.Parse<While>).Where(one => long.PopCount((long)one) == 1), "states of a player");
        Differ(SceneList.All.Select(s => s.Name), "scenes");
        Differ(Enum.GetNames<While>().Select(Enum.Parse<While>).Where(one => long.IsPow2((long)one)), "numbers of what players attend to");

        var moves = Capability.All.Select(c => c.Moves(Survivor.Creature)).ToArray();
        // The numbers added at the end count as taken already: a capability that chose 1 here
        // would fail. The lines below do the same with their own lists.
        Differ(moves.SelectMany(m => m.Standing).Select(v => v.Id).Concat([0, 1, 2]), "numbers for \"Idle ID\"");
        Differ(moves.SelectMany(m => m.Going).Select(v => v.Id).Append(0), "numbers for \"Player Status ID\"");
        Differ(moves.SelectMany(m => m.Strafing).Select(v => v.Id).Append(0), "numbers for \"Strafe ID\"");
        Differ(moves.SelectMany(m => m.Crouching).Select(v => v.Id).Append(0), "numbers for \"Crouch ID\"");
        Differ(moves.SelectMany(m => m.InAir).Select(v => v.Id).Concat([-1, 0, 1, 2, 3, 4]), "numbers for \"Air ID\"");
        // Arms, parameter and number are compared together, so one number may serve again for
        // other arms or under another parameter.
        Differ(moves.SelectMany(m => m.Holds).Concat(Holds.All).Select(h => (h.Arms, h.Parameter, h.Id)), "numbers for arms");
        Differ(moves.SelectMany(m => m.FromAny).SelectMany(t => t.Conditions).Where(c => c.Parameter == Animator.Hash("Action ID")).Select(c => c.Value),
            "numbers for \"Action ID\"");

        var machine = Survivor.Creature.AllStates;
        // Conditions refer to parameters by hash, so the declared names are hashed too before they
        // are compared.
        var known = machine.Parameters.Concat(machine.Triggers).Select(p => Animator.Hash(p.Name)).ToHashSet();
        foreach (var layer in machine.Layers)
        {
            Differ(layer.States.Select(s => s.Name), $"states of \"{layer.Name}\"");
            // Transitions name their target as text, so a misspelt state would show up nowhere but
            // here. The target must be in the same layer, and each condition must test a declared
            // parameter or trigger.
            foreach (var transition in layer.States.SelectMany(s => s.Next).Concat(layer.FromAny))
                Assert.True(layer.States.Any(s => s.Name == transition.To) && transition.Conditions.All(c => known.Contains(c.Parameter)),
                    $"{layer.Name}: {transition.To}");
        }
    }
}
