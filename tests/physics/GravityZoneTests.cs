/*
 * Checks that a player is changed by a gravity zone while he is in it and is quite normal again
 * after leaving it. Make builds one kind of zone under a ceiling, always in the same place, and a
 * single test takes the player through every way out in turn: moved away, carried, killed, or with
 * the zone destroyed. IsChanged tells whether the zone has hold of him, and AssertAsBefore checks
 * that nothing of it is left. The stages follow one another with the same player, so something
 * left over from one can show in a later one.
 */
namespace HollowHunt.Tests;

/// <summary>A player comes into zones with another gravity and gets out of them in all sorts of ways.</summary>
public class GravityZoneTests : SceneTest
{
    /// <summary>
    /// The zone reaches from z = 5 to 15 and up to the ceiling at y = 5, so the first place is well
    /// within it and the second 13 m before it. He is put there in the air and has to fall.
    /// </summary>
    static readonly Vector3 inside = new(0, 1.5f, 10), outside = new(0, 2, -8);

    readonly playerController who = new();
    readonly gravitySystem gravity;
    readonly SceneObject character;

    public GravityZoneTests()
    {
        Add(new("Floor") { new BoxCollider { Size = new(60, 1, 60), Center = new(0, -.5f, 0) } });
        Add(new("Ceiling") { new BoxCollider { Size = new(12, 1, 12), Center = new(0, 5.5f, 10) } });
        Add(PlayerTemplate.Make(who, fromBehind: true, new WallWalking()));
        character = who.SceneObject;
        gravity = character.Get<gravitySystem>();
        Run(.5f);
    }

    static SceneObject Zone(params Component[] rules)
    {
        SceneObject zone = new("Zone") { Position = new(0, 2.5f, 10), Parts = [new BoxCollider { IsTrigger = true, Size = new(10, 5, 10) }] };
        foreach (var rule in rules) zone.Add(rule);
        return zone;
    }

    /// <summary>Whoever leaves it is like everybody else again.</summary>
    static setGravity Back() => new() { useWithPlayer = true, typeOfTrigger = setGravity.triggerType.exit, setRegularGravity = true };

    /// <summary>
    /// Turns a kind into a new zone that isn't in the scene yet. Any name without a case of its own
    /// becomes a room, and only the one that floats is without gravity. Helper objects are added to
    /// the zone, so that destroying it takes them along.
    /// </summary>
    internal static SceneObject Make(string kind)
    {
        setGravity zone = new() { useWithPlayer = true, useCustomGravityDirection = true, customGravityDirection = Vector3.Up };
        switch (kind)
        {
            case "turns": zone.changeGravityDirectionActive = true; break;
            case "stands at once": zone.rotateToSurfaceSmoothly = false; break;
            case "flies": break;
            case "floats": zone.setZeroGravity = true; break;
            case "is light":
                zone.setGravityMode = false;
                zone.setCustomGravityForce = zone.setCustomGravityForceOnCharactersEnabled = true;
                zone.customGravityForce = 2;
                // Has no rule for the way out, so this zone itself has to give back the usual
                // force.
                return Zone(zone);
            case "leans":
                SceneObject deck = new("Deck") { Angles = new(0, 0, 20) };
                var leaning = Zone(new updateCharacterGravityTriggerSystem { gravityDirectionTransform = deck.Transform }, Back());
                leaning.Add(deck);
                return leaning;
            default:
                SceneObject ceiling = new("Down is up");
                zeroGravityRoomSystem room = new()
                {
                    roomHasZeroGravity = kind == "floats in a room", gravityDirectionTransform = ceiling.Transform, charactersTagList = ["Player"],
                    changeGravityForceForCharacters = true, newGravityForceForCharacters = -5,
                    highestPointPoisition = new SceneObject("Top") { Position = new(0, 2.5f, 0) }.Transform,
                    lowestPointPosition = new SceneObject("Bottom") { Position = new(0, -2.6f, 0) }.Transform,
                };
                var whole = Zone(room, new Watch { Room = room });
                // The corners go round the square one after another, and their 5 m match half the
                // width of the trigger.
                foreach (var (x, z) in new[] { (-5, -5), (5, -5), (5, 5), (-5, 5) })
                {
                    SceneObject corner = new("Corner") { Position = new(x, 0, z) };
                    whole.Add(corner);
                    room.roomPointsList.Add(corner.Transform);
                }
                foreach (var mark in (Transform[])[ceiling.Transform, room.highestPointPoisition, room.lowestPointPosition]) whole.Add(mark.SceneObject);
                return whole;
        }
        return Zone(zone, Back());
    }

    /// <summary>
    /// Tells the room who comes and goes. Triggers are passed over, so that only solid colliders
    /// count as somebody entering.
    /// </summary>
    sealed class Watch : Behaviour
    {
        public zeroGravityRoomSystem Room;

        protected override void OnTriggerEnter(Collider other)
        {
            if (!other.IsTrigger) Room.checkObjectToAdd(other.SceneObject);
        }

        protected override void OnTriggerExit(Collider other)
        {
            if (!other.IsTrigger) Room.checkObjectToRemove(other.SceneObject);
        }
    }

    /// <summary>
    /// One sign is enough, because the kinds differ: the light zone, for example, leaves the
    /// direction alone and shows only in a force other than -9.8.
    /// </summary>
    bool IsChanged => gravity.zeroGravityModeOn || !gravity.isUsingRegularGravity() || gravity.isCharacterRotatingToSurface() || gravity.searchingSurface
        || who.getGravityForce() != -9.8f;

    void AssertAsBefore(string after)
    {
        var rig = who.playerCameraGameObject.Transform;
        Assert.True(!IsChanged && !who.zeroGravityModeOn && !who.gravityPowerActive && who.currentNormal.Same(Vector3.Up),
            $"{after}: its gravity is {gravity.currentNormal} and {who.getGravityForce()}");
        Assert.True(Vector3.Angle(character.Transform.Up, Vector3.Up) < .1f && Vector3.Angle(rig.Up, Vector3.Up) < .1f,
            $"{after}: stands {character.Transform.Up}, sees {rig.Up}");
        Assert.True(who.playerOnGround && !who.capsule.IsTrigger && !who.gravityForcePaused && who.gravityMultiplier == 1,
            $"{after}: at {character.Transform.Position}, {who.playerOnGround} {who.capsule.IsTrigger} {who.gravityForcePaused} {who.gravityMultiplier} "
                + $"{who.mainRigidbody.Velocity}");
        Assert.Equal("Player", character.Transform.Parent.Name);
        Assert.Equal("Player", rig.Parent.Name);

        // Correct values aren't enough, he must also be able to walk: one second backwards has to
        // take him more than a metre. This moves him, so the next stage has to put him in place
        // again.
        var from = character.Transform.Position;
        who.playerInput.overrideInputValues(0, -1, true);
        Run(1);
        who.playerInput.overrideInputValues(0, 0, true);
        Run(.3f);
        Assert.True(Vector3.Distance(from, character.Transform.Position) > 1, $"{after}: can't walk");
    }

    [Theory, InlineData("turns"), InlineData("stands at once"), InlineData("flies"), InlineData("floats"), InlineData("is light"), InlineData("leans"),
        InlineData("floats in a room"), InlineData("turns in a room")]
    public void Whoever_gets_out_of_a_zone_is_as_before(string kind)
    {
        var zone = Add(Make(kind));
        Run(.1f);
        // The times catch him just after entering, early in the change and after it has had time
        // to end.
        foreach (float stay in (float[])[.1f, .4f, 2.5f])
        {
            character.Transform.Position = inside;
            Run(stay);
            Assert.True(IsChanged, $"nothing happens after {stay} s");
            character.Transform.Position = outside;
            Run(3);
            AssertAsBefore($"taken away after {stay} s");
        }

        // out and in again while he still turns
        character.Transform.Position = inside;
        Run(1.5f);
        character.Transform.Position = outside;
        Run(.1f);
        character.Transform.Position = inside;
        // The return to normal begun outside must not finish late and win over the zone he is in
        // again.
        Run(2);
        Assert.True(IsChanged, "whoever comes back at once belongs to the zone");

        // gets into something in there, and out of it elsewhere
        who.capsule.Enabled = false;
        // The capsule is off during the move, so he doesn't leave the trigger in the ordinary way,
        // and the zone still has to let him go.
        character.Transform.Position = outside;
        Run(.3f);
        who.capsule.Enabled = true;
        Run(3);
        AssertAsBefore("carried away");

        // dies in there, and comes back in there
        character.Transform.Position = inside;
        Run(.6f);
        applyDamage.killCharacter(character);
        Run(3);
        applyDamage.resurrectCharacter(character);
        Run(6);
        Assert.True(IsChanged && !who.isDead, $"whoever comes back in the zone belongs to it: {character.Transform.Position} {who.isDead} {gravity.dead}");
        character.Transform.Position = outside;
        Run(3);
        AssertAsBefore("back from the dead");

        // the zone is gone when he gets up
        character.Transform.Position = inside;
        Run(.6f);
        Run(8); // safe from another death until then
        applyDamage.killCharacter(character);
        Run(2);
        // Destroyed between death and return, so he gets up at a place where no zone is left to
        // release him.
        zone.Destroy();
        applyDamage.resurrectCharacter(character);
        Run(6);
        AssertAsBefore("the zone is gone");

        // The former zone was destroyed, so this last stage needs a new one, which disappears
        // while he is alive and inside.
        zone = Add(Make(kind));
        character.Transform.Position = inside;
        Run(2);
        Assert.True(IsChanged);
        zone.Destroy();
        Run(3);
        AssertAsBefore("the zone is gone from around him");
    }
}
