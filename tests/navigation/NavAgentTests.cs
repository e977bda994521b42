/*
 * Checks agents and the ground they walk on inside a running scene. AddHall puts up a floor with a
 * dividing wall and a NavSurface, AddAgent places agents, and each test sets a Destination and
 * lets frames run. Some agents move their objects themselves; for others the test moves the object
 * by DesiredVelocity or GiveWay, as an owner would. Conditions that must hold all the way, such as
 * keeping out of walls and off each other, are asserted inside the RunUntil callbacks, once per
 * call.
 */
namespace HollowHunt.Tests;

public class NavAgentTests : SceneTest
{
    /// <summary>
    /// AddHall leaves this layer out of BakedLayers, so a collider on it does not cut the ground.
    /// </summary>
    const int Doors = 9;

    readonly NavPath path = new();

    /// <summary>
    /// Only builds the object. The caller has to add it to the scene, mostly by passing it to
    /// AddHall.
    /// </summary>
    static SceneObject Solid(Vector3 center, Vector3 size, params Component[] more)
    {
        SceneObject solid = new("solid") { new BoxCollider { Size = size } };
        solid.Transform.Position = center;
        foreach (var component in more) solid.Add(component);
        return solid;
    }

    /// <summary>20 x 20 m, cut in two by a wall that is open from x = 16 on.</summary>
    static void AddHall(params SceneObject[] more)
    {
        // The box is 1 m high with its centre at -.5, so the floor's surface lies at y = 0, where
        // the tests place their agents.
        Add(Solid(new(10, -.5f, 10), new(20, 1, 20)));
        Add(Solid(new(8, 1.5f, 10), new(16, 3, .2f)));
        foreach (var thing in more) Add(thing);
        Add(new("surface") { new NavSurface { BakedLayers = ~(1 << Doors) } });
    }

    /// <summary>
    /// With moves left false the agent only says where it wants to go, and its object stays put
    /// until the test moves it.
    /// </summary>
    static NavAgent AddAgent(Vector3 position, bool moves = false)
    {
        NavAgent agent = new() { MovesObject = moves };
        Add(new("agent") { agent }).Transform.Position = position;
        return agent;
    }

    [Fact]
    public void Ground_is_what_static_colliders_leave_free()
    {
        var door = Solid(new(18, 1.5f, 10), new(4, 3, .1f));
        door.Layer = Doors;
        SceneObject pillar = new("pillar") { new CapsuleCollider { Radius = 1, Height = 4 } }, zone = new("zone") { new NavZone { Size = new(2) } };
        pillar.Transform.Position = new(5, 1, 5);
        zone.Transform.Position = new(15, 0, 5);
        var trigger = Solid(new(18, 1, 12), new(4, 2, 1));
        trigger.Get<BoxCollider>().IsTrigger = true;
        // An enormous box below the floor, with its top at y = -4.5. The Range of 30 set below
        // limits the surface before the first query.
        var horizon = Solid(new(0, -5, 0), new(1e5f, 1, 1e5f));
        AddHall(door, pillar, zone, trigger, horizon, Solid(new(18, 1, 14), new(4, 2, 1), new Body { IsKinematic = true }));
        Scenes.Find<NavSurface>().Range = 30;

        Assert.True(NavMesh.FindPath(new(2, 0, 2), new(2, 0, 18), NavMesh.AllAreas, path));
        Assert.Equal(NavStatus.Complete, path.Status);
        // This line runs through the gap and meets the door, the trigger and the kinematic body.
        // None of them may block it: the first is on the door layer, the second is no solid, and
        // the third can move.
        Assert.False(NavMesh.Raycast(new(18, 0, 2), new(18, 0, 18), NavMesh.AllAreas, out _));
        Assert.True(NavMesh.Sample(new(5, 0, 5), 3, NavMesh.AllAreas, out var hit));
        // From the pillar's centre the nearest free ground is its radius of 1 plus the body's .4
        // away, hence about 1.4.
        Assert.InRange(hit.Distance, 1.35f, 1.45f);
        Assert.False(NavMesh.Sample(new(15, 0, 5), 1, NavMesh.AllAreas, out _));

        Scenes.Find<NavSurface>().SceneObject.DestroyNow();
        Assert.False(NavMesh.Sample(new(5, 0, 5), 3, NavMesh.AllAreas, out _));
    }

    [Fact]
    public void A_heavy_hunter_that_follows_its_agent_catches_a_runner_behind_the_wall()
    {
        AddHall();
        var agent = AddAgent(new(2, 0, 8));
        agent.Speed = 6;
        agent.StoppingDistance = 1;
        Vector3 velocity = default, runner = new(2, 0, 12);
        int frame = 0;
        RunUntil(() =>
        {
            // The runner swings between x = 2 and x = 7 behind the wall, and the agent gets a new
            // goal only on every sixth frame.
            runner.X = 2 + MathF.Abs(MathF.Sin(frame / 100f)) * 5;
            if (frame++ % 6 == 0) agent.Destination = runner;
            // slow to turn, so that it is carried past every corner
            velocity = Vector3.Lerp(velocity, agent.DesiredVelocity, .08f);
            agent.Transform.Position += velocity / 60;
            var (x, z) = (agent.Transform.Position.X, agent.Transform.Position.Z);
            // At a speed of 6 a frame covers .1 m, and the forbidden strip is .2 m deep, so the
            // hunter cannot skip over it between two checks.
            Assert.False(x < 16 && MathF.Abs(z - 10) < .1f, "it went through the wall");
            return Vector3.Distance(agent.Transform.Position, runner) < 1.1f;
        }, 8);
        Run(.1f);
        Assert.InRange(agent.RemainingDistance, 0, 1.2f);
    }

    [Fact]
    public void An_agent_may_move_its_object_and_stops_when_told()
    {
        // A platform from x = 18 to 20 whose top is .3 m up. The agent has to step onto it, which
        // the check of its height confirms.
        AddHall(Solid(new(19, .15f, 10), new(2, .3f, 2)));
        var agent = AddAgent(new(2, 0, 2), moves: true);
        agent.Destination = new(19, .3f, 10);
        Run(1);
        float left = agent.RemainingDistance;
        agent.IsStopped = true;
        Run(1);
        Assert.Equal(left, agent.RemainingDistance);

        agent.IsStopped = false;
        RunUntil(() => agent.RemainingDistance < .05f);
        Assert.Equal(.3f, agent.Transform.Position.Y, 2);
        Assert.True(agent.Transform.Forward.X > .5f);

        agent.Warp(new(2, 0, 2));
        // Warp keeps the destination: the straight line from here to the goal is about 18.8 m.
        // ResetPath is what drops it.
        Assert.InRange(agent.RemainingDistance, 15, 25);
        agent.ResetPath();
        Assert.Equal((0, Vector3.Zero), (agent.RemainingDistance, agent.DesiredVelocity));
    }

    [Fact]
    public void An_agent_tells_its_owner_when_to_jump_and_goes_on_where_it_lands()
    {
        // The link leads through the wall at x = 5, far from the gap at x = 16, so the short way
        // exists only by jumping.
        NavLink link = new() { From = new(5, 0, 9.5f), To = new(5, 0, 10.5f) };
        AddHall(new SceneObject("link") { link });
        var agent = AddAgent(new(5, 0, 6));
        agent.Destination = new(5, 0, 15);
        RunUntil(() =>
        {
            agent.Transform.Position += agent.DesiredVelocity / 60;
            return agent.Crossing is not null;
        }, 2);
        Assert.True(agent.CrossingStart.Z < 10 && agent.CrossingEnd.Z > 10);

        // in the air, while the goal moves on
        agent.Transform.Position = new(5, 1, 10);
        agent.Destination = new(6, 0, 15);
        // A new destination must not cancel a jump under way, and the agent must still be pushed
        // across.
        Assert.NotNull(agent.Crossing);
        Assert.True(agent.DesiredVelocity.Z > 3);

        // Just past the link's end the crossing is over. From there to (6, 15) it is about 4.5 m,
        // which shows that the goal set in the air was kept.
        agent.Transform.Position = new(5, 0, 10.6f);
        Assert.Null(agent.Crossing);
        Assert.InRange(agent.RemainingDistance, 4, 5);

        link.Enabled = false;
        agent.Warp(new(5, 0, 6));
        // Without the link the way leads round through the gap, roughly 12 m there and 11.5 m
        // back.
        Assert.InRange(agent.RemainingDistance, 20, 30);
    }

    [Fact]
    public void Agents_that_meet_in_a_door_let_each_other_through()
    {
        // The added wall runs from x = 17 to 20 and leaves a door 1 m wide between 16 and 17.
        AddHall(Solid(new(18.5f, 1.5f, 10), new(3, 3, .2f)));
        NavAgent[] agents = [AddAgent(new(16.5f, 0, 6), moves: true), AddAgent(new(16.5f, 0, 14), moves: true), AddAgent(new(15, 0, 15), moves: true)];
        // Mirrors each start at the wall: z = 6 goes to 14, 14 to 6 and 15 to 5. All three need
        // the door, from both sides.
        foreach (var agent in agents) agent.Destination = agent.Transform.Position.WithY(0) with { Z = 20 - agent.Transform.Position.Z };
        RunUntil(() =>
        {
            for (int i = 0; i < 3; i++)
                Assert.True(Vector3.Distance(agents[i].Transform.Position, agents[(i + 1) % 3].Transform.Position) > .5f, "they walked through each other");
            return agents.All(a => a.RemainingDistance < .1f);
        }, 12);
    }

    [Fact]
    public void Whoever_stands_in_a_door_steps_aside_for_others()
    {
        AddHall(Solid(new(18.5f, 1.5f, 10), new(3, 3, .2f)));
        var idle = AddAgent(new(16.5f, 0, 10));
        // With nobody coming there is no reason to move. The same must hold again once the other
        // has passed.
        Assert.Equal(default, idle.GiveWay());
        var agent = AddAgent(new(16.5f, 0, 6), moves: true);
        agent.Destination = new(16.5f, 0, 14);
        RunUntil(() =>
        {
            idle.Transform.Position += idle.GiveWay() / 30;
            Assert.True(Vector3.Distance(agent.Transform.Position, idle.Transform.Position) > .5f, "they walked through each other");
            return agent.RemainingDistance < .1f;
        }, 8);
        Assert.Equal(default, idle.GiveWay());
    }

    [Fact]
    public void Each_size_has_its_own_ground_and_both_see_what_is_put_down()
    {
        // 1 m of room on one side of the wall, 3 m on the other
        AddHall(Solid(new(18.5f, 1.5f, 10), new(3, 3, .2f)), Solid(new(30, -.5f, 10), new(20, 1, 20)));
        Scenes.Find<NavSurface>().SceneObject.Add(new NavSurface { Walker = new() { Radius = 1.2f }, BakedLayers = ~(1 << Doors) });
        NavAgent person = AddAgent(new(4, 0, 4)), beast = AddAgent(new(4, 0, 4));
        // A radius of 1.1 is too much for the default ground but fits the second surface, made for
        // 1.2. The beast's way is therefore longer: about 36 m, against about 27.5 m for the
        // person.
        beast.Radius = 1.1f;
        person.Destination = beast.Destination = new(4, 0, 16);
        Assert.Equal((NavStatus.Complete, NavStatus.Complete), (person.Path.Status, beast.Path.Status));
        Assert.InRange(person.RemainingDistance, 24, 30);
        Assert.True(beast.RemainingDistance > 34);

        // a crate in the narrow way, and another one where everybody could pass
        foreach (var crate in new[] { Solid(new(16.5f, 1, 10), new(1, 2, 1)), Solid(new(30, 1, 10), new(20, 2, 1)) })
        {
            Add(crate);
            NavMesh.Changed(crate.Get<Collider>().Bounds);
        }
        person.Destination = beast.Destination = new(4, 0, 16);
        Assert.Equal((NavStatus.Partial, NavStatus.Partial), (person.Path.Status, beast.Path.Status));

        // what was baked in parts is the same as the whole
        var parts = NavMesh.Map;
        Scenes.Find<NavSurface>().Bake();
        for (int i = 0; i < 800; i++)
        {
            // Walks a grid of 40 by 20 points, 1 m apart, over both floors; i / 40 is a
            // whole-number division that gives the row.
            Vector3 at = new(i % 40 + .3f, 0, i / 40 + .6f);
            Assert.Equal(NavMesh.Sample(at, .2f, NavMesh.AllAreas, out _), parts.Sample(at, .2f, NavMesh.AllAreas, out _));
        }
    }
}
