/*
 * Checks which touch messages physics sends, to whom and when, and that sending them costs no
 * memory. Balls made by Ball carry an Ears behaviour that writes short lines into the shared list
 * heard: + and - for triggers, ! and ? for contacts. A test changes the scene, lets time pass
 * through After or Run, and compares the text from Heard, which also empties the list for the next
 * check. The list is static so that the nested behaviours can reach it, and its lines therefore
 * stay until somebody clears them.
 */
namespace HollowHunt.Tests;

public class TouchTests : SceneTest
{
    static readonly List<string> heard = [];

    /// <summary>
    /// xUnit makes a new object for every test while the static list lives on, so lines left by one
    /// test would otherwise turn up in the next.
    /// </summary>
    public TouchTests() => heard.Clear();

    sealed class Ears : Behaviour
    {
        public Contact Last;
        protected override void OnTriggerEnter(Collider other) => heard.Add($"{Name}+{other.Name}");
        protected override void OnTriggerExit(Collider other) => heard.Add($"{Name}-{other.Name}");
        protected override void OnContactEnter(Contact contact) => heard.Add($"{Name}!{(Last = contact).Other.Name}");
        protected override void OnContactExit(Contact contact) => heard.Add($"{Name}?{contact.Other.Name}");
    }

    /// <summary>
    /// Counts instead of writing lines, because a stay comes again with every step and a string for
    /// each would spoil the allocation test.
    /// </summary>
    sealed class Patience : Behaviour
    {
        public int Stayed;
        protected override void OnTriggerStay(Collider other) => Stayed++;
    }

    /// <summary>
    /// The default radius shows in the resting heights below: on a floor with its top at .5 a
    /// ball's centre settles near 1, so the radius is .5. Two balls therefore overlap when their
    /// centres are less than 1 apart.
    /// </summary>
    static SceneObject Ball(string name, Vector3 at, bool trigger = false, bool body = true)
    {
        SceneObject ball = new(name) { Position = at };
        if (body) ball.Add(new Body { UseGravity = false });
        ball.Add(new SphereCollider { IsTrigger = trigger });
        ball.Add(new Ears());
        return Add(ball);
    }

    static string Heard()
    {
        // The order in which the two sides are called is not part of the rule, so the lines are
        // sorted. Ordinal comparison keeps the expected text the same under any culture.
        heard.Sort(string.CompareOrdinal);
        string all = string.Join(' ', heard);
        heard.Clear();
        return all;
    }

    static string After(Action change)
    {
        change();
        // One frame lasts exactly one physics step. The second frame would bring out a late or
        // repeated message, so the text also shows that nothing is told twice.
        GameLoop.Frame(Time.PhysicsStep);
        GameLoop.Frame(Time.PhysicsStep);
        return Heard();
    }

    [Fact]
    public void A_trigger_and_its_visitor_hear_of_each_other_when_one_comes_goes_or_comes_back()
    {
        var room = Ball("room", new(0, 0, 0), trigger: true, body: false);
        var guest = Ball("guest", new(3, 0, 0));
        // Overlaps the room, being about .83 away from its centre, but neither has a body and so
        // neither hears a thing. It stays clear of the guest at (-.5, 0, 0), which is about 1.18
        // away.
        Ball("furniture", new(.45f, -.7f, 0), body: false);
        var patience = room.Add<Patience>();

        Assert.Equal("", After(() => { }));
        Assert.Equal("guest+room room+guest", After(() => guest.Transform.Position = new(-.5f, 0, 0)));
        Assert.Equal("", After(() => { }));

        // off and on again within one call: everything is met anew, on both sides
        Assert.Equal("guest+room room+guest", After(() =>
        {
            room.Get<Collider>().Enabled = false;
            room.Get<Collider>().Enabled = true;
        }));
        Assert.Equal("guest+room room+guest", After(() =>
        {
            guest.Active = false;
            guest.Active = true;
        }));

        // whoever sleeps is still there
        Run(2);
        Assert.True(guest.Get<Body>().IsSleeping);
        int stayed = patience.Stayed;
        GameLoop.Frame(Time.PhysicsStep);
        // One more step gives one more stay, though the guest's body sleeps, and no second enter.
        Assert.Equal((stayed + 1, ""), (patience.Stayed, Heard()));

        // and is met anew in its sleep
        foreach (var either in new[] { room, guest })
        {
            // Time to fall asleep again, since the previous round met the guest anew.
            Run(2);
            Assert.Equal("guest+room room+guest", After(() =>
            {
                either.Get<Collider>().Enabled = false;
                either.Get<Collider>().Enabled = true;
            }));
        }

        Assert.Equal("guest-room room-guest", After(() => guest.Transform.Position = new(3, 0, 0)));
        // Brings the guest back in for the next check; the result is dropped because After has
        // already emptied the list.
        After(() => guest.Transform.Position = new(-.5f, 0, 0));

        // a collider that is switched off leaves without a word
        Assert.Equal("", After(() => guest.Active = false));
        Assert.Equal("guest+room room+guest", After(() => guest.Active = true));
        Assert.Equal("", After(() => guest.DestroyNow()));

        // trigger against trigger
        Assert.Equal("eye+room room+eye", After(() => Ball("eye", new(0, .2f, 0), trigger: true)));
        Assert.Equal("eye-room room-eye", After(() => room.Transform.Position = new(0, 9, 0)));
    }

    [Fact]
    public void A_contact_tells_both_how_hard_and_where_they_hit()
    {
        var left = Ball("left", new(-2, 0, 0));
        var right = Ball("right", new(2, 0, 0));
        right.Get<Body>().Mass = 3;
        left.Get<Body>().Velocity = new(6, 0, 0);
        right.Get<Body>().Velocity = new(-2, 0, 0);
        // The balls close a gap of 3 at 8 a second, so they meet after roughly .375 seconds.
        RunUntil(() => heard.Count > 0);
        Assert.Equal("left!right right!left", Heard());

        Contact seen = left.Get<Ears>().Last, other = right.Get<Ears>().Last;
        // The other's velocity less one's own, taken before the blow: -2 - 6 = -8 for the left
        // ball and 6 + 2 = 8 for the right. The masses play no part. The normal points from the
        // other towards the listener, hence -1 on the left.
        Assert.Equal(-8, seen.RelativeVelocity.X, 1);
        Assert.Equal(8, other.RelativeVelocity.X, 1);
        Assert.Equal(-1, seen.Normal.X, 2);
        Assert.Equal(1, other.Normal.X, 2);
        Assert.Same(right.Get<Body>(), seen.Body);
        Assert.InRange(Vector3.Distance(seen.Point, left.Transform.Position), .4f, .7f);

        Run(.5f);
        left.Transform.Position = new(0, 5, 0);
        Run(.1f);
        // A single exit on either side and no new enter: the pair has counted as one lasting
        // contact since the hit.
        Assert.Equal("left?right right?left", Heard());
    }

    [Fact]
    public void Contacts_are_told_to_the_colliders_object_and_to_its_bodys_object_only()
    {
        var floor = Add(new("floor") { new BoxCollider { Size = new(9, 1, 9) } });
        var hand = new SceneObject("hand") { new SphereCollider(), new Ears() };
        // The hand has the collider and the arm has the body, so both are told. The ring hangs
        // under the same body but has neither, and must stay silent.
        var arm = Add(new("arm") { new Body(), new Ears(), hand, new SceneObject("ring") { new Ears() } });
        arm.Transform.Position = new(0, 1.1f, 0);
        Run(.5f);
        Assert.Equal("arm!floor hand!floor", Heard());
        // Upwards is positive because the impulse is the one the arm receives from the floor.
        Assert.InRange(arm.Get<Ears>().Last.Impulse.Y, .01f, 10);
        // The floor has no body, so the contact carries null there and the scene object has to
        // identify it.
        Assert.Null(arm.Get<Ears>().Last.Body);
        Assert.Same(floor, arm.Get<Ears>().Last.SceneObject);
    }

    [Fact]
    public void Ignored_colliders_and_layers_pass_through_each_other_from_then_on()
    {
        var floor = Add(new("floor") { new BoxCollider { Size = new(9, 1, 9) } });
        var first = Ball("first", new(-2, 1, 0));
        var second = Ball("second", new(0, 1, 0));
        var third = Ball("third", new(2, 1, 0));
        foreach (var ball in new[] { first, second, third }) ball.Get<Body>().UseGravity = true;
        Run(.5f);

        Physics.Ignore(first.Get<Collider>(), floor.Get<Collider>());
        second.Layer = 5;
        Physics.IgnoreLayers(5, 0);
        // A ball lying still may be asleep and would not notice that its floor is gone. The third
        // is woken as well, to show that waking alone drops nobody.
        foreach (var ball in new[] { first, second, third }) ball.Get<Body>().WakeUp();
        Run(1);
        // Falling freely for a second takes a ball about 4.9 down, from 1 to nearly -4, well past
        // the limit of -2.
        Assert.True(first.Transform.Position.Y < -2 && second.Transform.Position.Y < -2);
        Assert.InRange(third.Transform.Position.Y, .95f, 1.01f);

        Physics.IgnoreLayers(5, 0, false);
        second.Transform.Position = new(0, 2, 0);
        // It has been falling for a second, and that speed would otherwise go with it to the new
        // place.
        second.Get<Body>().Velocity = Vector3.Zero;
        Run(1);
        Assert.InRange(second.Transform.Position.Y, .95f, 1.01f);
    }

    [Fact]
    public void A_steady_step_allocates_nothing_though_everybody_listens()
    {
        Add(new("floor") { new BoxCollider { Size = new(99, 1, 99) }, new Ears() });
        for (int i = 0; i < 10; i++)
        {
            var ball = Ball("ball", new(i * 2, 1, 0));
            // With a radius of 3 the eye reaches the neighbouring balls 2 away, so stays are told
            // in every step while the measurement runs.
            ball.Add(new SceneObject("eye") { new SphereCollider { Radius = 3, IsTrigger = true }, new Patience() });
            ball.Add(new SpringJoint { MaxDistance = 1 });
            (ball.Get<Body>().UseGravity, ball.Get<Body>().Smooth) = (true, true);
        }
        // Enter messages build strings and lists may still grow, so all of that has to happen
        // before the count begins.
        Run(3);
        // Spin keeps the balls awake without moving them off their places, which would cause new
        // enters or exits.
        foreach (var body in Scenes.FindAll<Body>()) body.AngularVelocity = new(0, 5, 0);
        Run(.1f);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Run(.3f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // A sleeping world would allocate nothing either and prove little.
        Assert.False(Scenes.Find<Body>().IsSleeping);
    }
}
