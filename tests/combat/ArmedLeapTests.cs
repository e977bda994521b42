/*
 * Plays a complete player by keyboard and checks that an attack out of a run or a jump has its own
 * animation and hits somebody ahead. The constructor gives the same capabilities to the manager
 * and the player, adds the target and switches to the melee weapon mode. The test draws one weapon
 * and goes through the run and then the jump with the same two characters, so places and health
 * are set anew before each. Doing reads from the animator which attack is playing.
 */
namespace HollowHunt.Tests;

/// <summary>A player with a weapon in his hand, and somebody to try it on.</summary>
public class ArmedLeapTests : SceneTest
{
    readonly playerComponentsManager player;
    readonly SceneObject other;

    public ArmedLeapTests()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        Capability[] abilities = Capability.With(new HollowHunt.Belongings(), new Carrying(), new CloseCombat(), new FireWeapons(), new HollowHunt.Looks(),
            new MeleeWeapons());
        Add(Controls.Manager(abilities));
        player = Add(PlayerTemplate.Make(fromBehind: true, capabilities: abilities)).GetBelow<playerComponentsManager>();
        other = Add(StandIn.Make(Survivor.Creature, new(0, 0, 4)));
        Run(.6f);
        player.mainPlayerStatesManager.setPlayerModeByName("Melee Weapons");
    }

    string Doing()
    {
        var body = player.Get<Animator>();
        int layer = body.LayerIndex(Fighting.Layer);
        // During a blend the state being entered is the next one; outside of it that name is null
        // and the current state counts.
        return body.NextState(layer).Name ?? body.CurrentState(layer).Name;
    }

    [Theory]
    [InlineData("Fire Axe", "Running Cut", "Falling Cut")]
    [InlineData("Sledgehammer", "Running Hammer", "Falling Hammer")]
    [InlineData("Boar Spear", "Running Thrust", "Falling Thrust")]
    [InlineData("Hunting Knives", "Running Knives", "Falling Knives")]
    public void Whoever_strikes_out_of_a_run_or_a_jump_strikes_otherwise_and_hits(string weapon, string running, string falling)
    {
        player.mainMeleeWeaponsGrabbedManager.checkMeleeWeaponToUse(weapon, false);
        Run(1.2f);
        foreach (var (wanted, jumps) in new[] { (running, false), (falling, true) })
        {
            // The run starts 3.6 m away from the target and the jump 1.2 m, because the jump gets
            // less time to come closer.
            player.Transform.SetPose(new(0, 0, jumps ? 2.4f : 0), Quaternion.Identity);
            other.Transform.SetPose(new(0, 0, 3.6f), Quaternion.Euler(0, 180, 0));
            var life = other.Get<health>();
            life.healthAmount = life.maxHealthAmount;
            Run(.3f);
            Devices.Press(KeyCode.W);
            // The run has .45 s to build up. The jump has .1 s, then .05 s of the space bar and .1
            // s more, so the mouse button falls into the flight.
            Run(jumps ? .1f : .45f);
            if (jumps)
            {
                Tap(KeyCode.Space, .05f);
                Run(.1f);
            }
            Tap(KeyCode.Mouse0, .05f);
            Assert.Equal(wanted, Doing());
            // The distance is taken at the blow, since both may have moved by the time a miss is
            // reported.
            float far = Vector3.Distance(player.Transform.Position, other.Transform.Position);
            Devices.Release(KeyCode.W);
            Run(.8f);
            Assert.True(life.healthAmount < life.maxHealthAmount - 10,
                $"{wanted} missed from {far:0.0} m, now {player.Transform.Position} {other.Transform.Position}");
            // An action or a fall that did not end within four seconds would also spoil the next
            // round.
            Run(4);
            Assert.False(player.mainPlayerController.actionActive);
            Assert.True(player.mainPlayerController.playerOnGround);
        }
    }
}
