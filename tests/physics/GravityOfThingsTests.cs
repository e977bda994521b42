/*
 * Checks the components that change how loose things and characters are pulled, pushed or carried:
 * gravity of their own, zones, wind, passing through layers, moving cabins and pushing off
 * somebody's head. Most tests make a body with Thing and solid obstacles with Block, switch the
 * component on and compare speed or place with simple mechanics after some simulated time. A
 * second half often takes the influence away and checks that the body behaves normally again.
 */
namespace HollowHunt.Tests;

public class GravityOfThingsTests : SceneTest
{
    /// <summary>
    /// The other components are put on before the object enters the scene. The body is returned
    /// because the tests mostly read its speed and place; the object is reached through it.
    /// </summary>
    static Body Thing(Vector3 place, string tag = "", params Component[] others)
    {
        Body body = new() { Mass = 5 };
        SceneObject thing = new("Thing") { Position = place, Tag = tag, Parts = [body, new BoxCollider()] };
        foreach (var other in others) thing.Add(other);
        Add(thing);
        return body;
    }

    static SceneObject Block(Vector3 place, Vector3 size) => Add(new("Block") { Position = place, Parts = [new BoxCollider { Size = size }] });

    [Fact]
    public void A_thing_falls_where_it_is_told_and_comes_to_rest()
    {
        // The underside is at 9.5, so a box one metre high that falls upwards comes to rest with
        // its middle at 9. After .5 s at 9.8 it should rise at about 4.9.
        Block(new(0, 10, 0), new(10, 1, 10));
        artificialObjectGravity gravity = new() { layer = 1, rayDistance = .1f, highFrictionMaterial = new() { Friction = 1 } };
        var body = Thing(default, "", gravity);
        gravity.setCurrentGravity(Vector3.Up);
        Run(.5f);
        Assert.InRange(body.Velocity.Y, 4.5f, 5.3f);
        Run(3);
        Assert.Equal(9, body.Position.Y, .05f);
        Assert.True(gravity.onGround && body.Velocity.Length() < .05f && body.Get<Collider>().Material == gravity.highFrictionMaterial,
            $"{gravity.onGround} {body.Velocity}");

        // Has to undo everything: the fall turns downwards, the rough material is taken off the
        // collider and the component itself is gone.
        gravity.removeGravity();
        Run(.5f);
        Assert.True(body.Velocity.Y < -4 && body.Get<Collider>().Material == null && body.Get<artificialObjectGravity>() == null);
    }

    [Theory, InlineData("", false), InlineData("turret", true)]
    public void Thrown_things_fall_to_what_they_touch_and_some_stick_there(string tag, bool sticks)
    {
        Block(new(0, 0, 5), new(10, 10, 1));
        artificialObjectGravity gravity = new();
        var body = Thing(default, tag, gravity);
        // The throw is slanted, yet the normal has to turn straight to Forward on touching the
        // block. That normal points into the surface, so a thing that sticks has its own up the
        // other way, Back. The face at 4.5 stops its middle at 4.
        gravity.enableGravity(1, null, new(.3f, 0, .9f));
        Run(3);
        Assert.True(gravity.normal.Same(Vector3.Forward), $"{gravity.normal}");
        Assert.Equal(sticks, body.IsKinematic);
        Assert.Equal(4, body.Position.Z, .05f);
        if (sticks) Assert.InRange(Vector3.Angle(body.Transform.Up, Vector3.Back), 0, .1f);
    }

    [Fact]
    public void A_zone_draws_things_to_the_nearest_of_its_points_and_others_only_when_they_are_marked()
    {
        // The near point is 8 away and the far one 9, so the thing must go to +X; a pull to the
        // centre would show as speed along Y.
        SceneObject near = new("Near") { Position = new(8, 0, 0) }, far = new("Far") { Position = new(-9, 0, 0) },
            center = new("Center") { Position = new(0, 50, 0) };
        setGravity zone = new()
        {
            useWithAnyRigidbody = true, useCenterPoint = true, centerPoint = center.Transform, useCenterPointList = true,
            centerPointList = [far.Transform, near.Transform], useCenterIfPointListTooClose = false, useCenterPointForRigidbodies = true,
            useCenterPointListForRigidbodies = true, setCustomGravityForce = true, customGravityForce = 4,
        };
        Add(new("Zone") { near, far, center, zone, new BoxCollider { IsTrigger = true, Size = new(30) } });
        var body = Thing(default);
        Run(1);
        Assert.True(body.Velocity.X is > 3.5f and < 4.2f && MathF.Abs(body.Velocity.Y) < .3f, $"{body.Velocity}");

        zone.reverseGravityDirection();
        // From about 4 m/s, 2.2 s of a reversed pull of 4 leave about -4.8, well past the limit of
        // -3.
        Run(2.2f);
        Assert.True(body.Velocity.X < -3, $"{body.Velocity}");

        // The new rules are set before the next two things come in, so they meet a zone that takes
        // only marked ones.
        zone.useWithAnyRigidbody = false;
        zone.checkOnlyForArtificialGravitySystem = true;
        Body plain = Thing(new(0, 5, 5)), marked = Thing(new(0, 5, -5), "", new objectToUseArtificialGravitySystem());
        Run(.2f);
        Assert.True(plain.UseGravity && !marked.UseGravity);
    }

    [Fact]
    public void Wind_pushes_whatever_is_in_it_once_and_is_felt_by_sails()
    {
        windOnObjectState sail = new();
        var body = Thing(default, "", sail);
        body.UseGravity = false;
        addForceToObjectSystem wind = new()
        {
            updateWindDirectionOnUpdate = true, forceAmountRegularObjects = 10, checkWindObjectStateEnabled = true, windForce = 3
        };
        Add(new("Wind") { Angles = new(0, 90, 0), Parts = [wind] });
        Run(.05f);
        wind.addNewObject(body.SceneObject);
        // Added twice on purpose. A force of 10 on a mass of 5 makes 2 m/s in one second; counted
        // twice it would make 4.
        wind.addNewObject(body.SceneObject);
        Run(1);
        Assert.Equal(2, body.Velocity.X, .1f);
        Assert.Equal((3, true), (sail.getWindForce(), sail.getwindDirection().Same(Vector3.Right)));

        addForceToObjectSystem other = new() { updateWindDirectionOnUpdate = true, checkWindObjectStateEnabled = true, windForce = 5 };
        Add(new("Other wind") { other });
        other.addNewObject(body.SceneObject);
        // It leaves the second wind again at once, which must not wipe out the first wind's 3 that
        // the sail still feels.
        other.removeObject(body.SceneObject);
        RunFrame();
        RunFrame();
        Assert.Equal(3, sail.getWindForce());

        wind.SceneObject.Destroy();
        // The frame lets the wind disappear before the speed is read. With gravity off, nothing
        // should change that speed afterwards.
        RunFrame();
        float speed = body.Velocity.X;
        Run(1);
        Assert.Equal(speed, body.Velocity.X, .01f);
        Assert.Equal((0, Vector3.Zero), (sail.getWindForce(), sail.getwindDirection()));
    }

    [Fact]
    public void Whatever_passes_through_others_for_a_while_touches_them_again_later()
    {
        Block(new(0, -3, 0), new(10, 1, 10)).Layer = 3;
        ignoreCollisionHelper helper = new() { layerToIgnore = 1 << 3, storeObjectsIgnored = true };
        var body = Thing(new(0, -1.5f, 0), "", helper);
        // The block's top is at -2.5, just below the thing. During the second without collisions
        // it falls about 4.9 m, which takes it right through; put back above, it has to land with
        // its middle at -2.
        helper.enableComponentTemporaryAndReactivateCollisionsStoredWithDelay(1);
        Run(1.2f);
        Assert.True(body.Position.Y < -4 && !helper.collisionCheckEnabled);
        (body.Position, body.Velocity) = (new(0, 0, 0), default);
        Run(1.5f);
        Assert.Equal(-2, body.Position.Y, .05f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_moving_body_takes_along_who_is_inside_and_lets_him_go(bool isDestroyed)
    {
        playerController who = new();
        SceneObject floor = new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(8, 1, 8) }] };
        updateRigidbodyStateInsideRigidbodySystem carrier = new() { layerMask = 1 << GameLayers.Characters };
        SceneObject cabin = new("Cabin") { new BoxCollider { IsTrigger = true, Center = new(0, 1.5f, 0), Size = new(8, 3, 8) }, carrier };
        carrier.mainParent = cabin.Transform;
        Add(floor);
        Add(cabin);
        Add(PlayerTemplate.Make(who, fromBehind: true));
        Run(.5f);
        Assert.True(carrier.checkIfObjectOnList(who.SceneObject) && who.movingInsideVehicle);
        // Floor and cabin are separate objects and move together, 60 times .03, which is 1.8 m.
        // The player gets no input, so he has to be taken along.
        for (int i = 0; i < 60; i++)
        {
            foreach (var part in (Transform[])[floor.Transform, cabin.Transform]) part.Position += new Vector3(.03f, 0, 0);
            RunFrame();
        }
        Assert.Equal(1.8f, who.Transform.Position.X, .15f);

        // Both ways out must free him: the cabin vanishing around him, and his leaving it while it
        // goes on existing.
        if (isDestroyed) cabin.Destroy();
        else who.Transform.Position = new(0, 0, 30);
        Run(.2f);
        Assert.False(who.movingInsideVehicle || who.getPlayerCameraManager().movingInsideVehicle);
        Assert.Equal("Player", who.playerCameraGameObject.Transform.Parent.Name);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Nobody_stays_on_top_of_somebody_else(bool isPushed)
    {
        playerController who = new();
        Block(new(0, -.5f, 0), new(20, 1, 20));
        // A block 3.2 m high stands in for the somebody else. The player starts .4 above it and
        // only .1 off its middle, so without a push he stays up there, which is what the false
        // case expects.
        Block(new(0, 1.6f, 0), new(.8f, 3.2f, .8f)).Layer = GameLayers.Hunters;
        Add(PlayerTemplate.Make(who, fromBehind: true));
        who.SceneObject.Add(new preventCharacterCollisionOnTop { layerToIgnore = 1 << GameLayers.Hunters, collisionCheckEnabled = isPushed, pushForce = 700 });
        who.Transform.Position = new(.1f, 3.6f, 0);
        Run(2);
        Assert.Equal(isPushed, who.playerOnGround && who.Transform.Position.Y < .1f);
    }
}
