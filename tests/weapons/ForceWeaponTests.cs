/*
 * Tests three tools, a gravity gun, a magnet and a vacuum, through the same steps: Give builds one
 * of them on a Range, Box adds something to grab, Take draws it in, and Holds and IsIdle tell the
 * state. The tools not chosen stay null, which is why the helpers can address all three in turn.
 * The box falls from the moment it exists, so Take has to follow soon after. The test with the bag
 * builds its vacuum itself, without Give.
 */
namespace HollowHunt.Tests;

/// <summary>Tools that move things from afar, in the hands of somebody who looks ahead along Z.</summary>
public class ForceWeaponTests : SceneTest
{
    /// <summary>
    /// A mask, not a layer number: bit 0 selects layer 0, the one the boxes lie on.
    /// </summary>
    const int Loose = 1;

    Range range;
    gravityGun pull;
    attrackObjectsSystem swarm;
    vacuumGun suction;

    void Give(string tool)
    {
        range = new();
        Range.Wall(new(0, -.5f, 0), new(60, 1, 60));
        pull = tool != "gravity gun" ? null : new()
        {
            mainPlayerWeaponSystem = range.Weapon, layer = Loose, throwObjectsLayerToCheck = Loose, ableToGrabTags = ["box"], holdDistance = 2,
            enableTransparency = false
        };
        SceneObject middle = new("Middle") { Position = new(0, .5f, 2) };
        swarm = tool != "magnet" ? null : new()
        {
            mainPlayerWeaponSystem = range.Weapon, attractionEnabled = true, attractionApplyForce = false, attractionRadius = 8, layerToSearch = Loose,
            layerToDamage = Loose, tagToLocate = ["box"], attractionPosition = middle.Transform,
        };
        suction = tool != "vacuum" ? null : new()
        {
            mainPlayerWeaponSystem = range.Weapon, layerToDetect = Loose, maxDistanceGrab = 8, holdDistance = 2, vacuumSpeed = 5,
            destroyAllObjectsOnReachPosition = false
        };
        var gun = range.Weapon.SceneObject;
        gun.Add(middle);
        // Adds the one tool that is not null. It goes in with its settings complete and after the
        // point that the magnet pulls towards.
        gun.Add((Component)pull ?? (Component)swarm ?? suction);
        pull?.setWeaponActiveState(true);
        Run(.1f);
    }

    /// <summary>
    /// Starts at the height of the eyes, so that it is in the line of view of somebody looking
    /// ahead, by default 6 away.
    /// </summary>
    static SceneObject Box(float x = 0, float z = 6) =>
        Add(new("Box") { Tag = "box", Position = new(x, 1.6f, z), Parts = [new Body { Mass = 4, UseGravity = true }, new BoxCollider { Size = new(.4f) }] });

    void Take()
    {
        // before it has fallen
        RunFrame();
        pull?.inputGrabObject();
        swarm?.inputGrabObjects();
        suction?.enableVacuum();
        Run(1.5f);
    }

    /// <summary>
    /// A tool that is null yields null, which equals neither a given box nor true, so only the
    /// chosen tool decides.
    /// </summary>
    bool Holds(SceneObject thing) => pull?.getGrabbedObject() == thing || swarm?.grabbedObjectList.Exists(held => held.objectToMove == thing) == true
        || suction?.rigidbodyInfoList.Exists(drawn => drawn.objectToMove == thing) == true;
    /// <summary>
    /// Here a missing tool counts as idle, so that again the chosen one alone decides.
    /// </summary>
    bool IsIdle => pull is null or { objectHeld: null, grabbed: false } && swarm is null or { carryingObjects: false }
        && suction is null or { vacuumActive: false, rigidbodyInfoList.Count: 0 };

    /// <summary>
    /// Crosses 3 tools with 6 ends, which makes 18 cases. The names must match the switch in the
    /// test, where an unknown end would fall to the default and destroy the tool.
    /// </summary>
    public static TheoryData<string, string> Ends =>
        [.. from tool in new[] { "gravity gun", "magnet", "vacuum" }
            from end in new[] { "dies", "puts it away", "is taken elsewhere", "loses the thing", "has it hidden", "loses the tool" } select (tool, end)];

    [Theory]
    [MemberData(nameof(Ends))]
    public void Whatever_becomes_of_the_holder_things_fall_as_they_did_before(string tool, string end)
    {
        Give(tool);
        var box = Box();
        Take();
        Assert.True(Holds(box), "has it");
        Assert.InRange(box.Transform.Position.Y, .9f, 2.6f);
        Assert.InRange(box.Transform.Position.Z, 1.5f, 4);

        var gun = range.Weapon.SceneObject;
        switch (end)
        {
            case "dies": range.Manager.playerManager.isDead = true; break;
            case "puts it away": range.Weapon.setWeaponCarryState(false, false); break;
            case "is taken elsewhere":
                // Shooter, camera and weapon move together, so the holder stays whole and only the
                // distance to the box grows by 200.
                foreach (var part in (SceneObject[])[range.Shooter, range.Camera, gun]) part.Transform.Position += new Vector3(0, 0, -200);
                break;
            case "loses the thing": box.Destroy(); break;
            case "has it hidden": box.Active = false; break;
            default: gun.Destroy(); break;
        }
        Run(.2f);
        // The or belongs to the pattern, so the exception holds for the vacuum alone, in the three
        // ends where the box is left behind, destroyed or hidden. A destroyed tool is not asked at
        // all.
        if (end != "loses the tool" && !(tool == "vacuum" && end is "is taken elsewhere" or "loses the thing" or "has it hidden")) Assert.True(IsIdle);
        if (end == "loses the thing") return;

        // Only matters for the hidden box, which has to be active again before it can fall.
        box.Active = true;
        Run(1.5f);
        Assert.Equal(("box", 0), (box.Tag, box.Layer));
        // On the ground the middle of a box of .4 lies at about .2. A z above 1 shows that it did
        // not follow a holder who went to -200.
        Assert.True(box.Transform.Position.Y < .3f && box.Transform.Position.Z > 1, $"lies at {box.Transform.Position}");
        Assert.Null(box.Get<grabbedObjectState>());
        Assert.True(box.Get<Body>() is { UseGravity: true, IsKinematic: false, Locks: Locks.None });
        Assert.False(Physics.Ignores(box.Get<Collider>(), range.Manager.mainCollider));
    }

    [Theory]
    [InlineData("gravity gun", 300, false)]
    [InlineData("gravity gun", 900, true)]
    [InlineData("magnet", 300, false)]
    [InlineData("magnet", 900, true)]
    public void Only_more_than_the_least_charge_throws_and_the_thrower_can_touch_it_again(string tool, float charge, bool flies)
    {
        Give(tool);
        var box = Box();
        var target = Range.Target(new(0, 1.6f, 12), new(3));
        Take();
        // The charge is set directly instead of holding the trigger, which puts it plainly on
        // either side of the least charge: 300 only drops the box, 900 throws it.
        if (pull != null) pull.holdTimer = charge;
        else swarm.currentForceToLaunchObjects = charge;
        pull?.inputReleaseToLaunchObject();
        swarm?.inputReleaseToLaunchObject();
        Run(.1f);
        Assert.Equal(flies, box.Get<Body>().Velocity.Z > 10);
        Run(2);
        Assert.Equal(flies, target.healthAmount < 100);
        Assert.False(Physics.Ignores(box.Get<Collider>(), range.Manager.mainCollider));
    }

    [Fact]
    public void The_longer_the_trigger_is_held_the_farther_it_flies_and_who_only_lets_go_while_it_comes_keeps_it()
    {
        Give("gravity gun");
        // Farther off than usual, so that the box is still on its way after .2 seconds, when the
        // trigger is let go.
        var box = Box(z: 9);
        RunFrame();
        pull.inputGrabObject();
        Run(.2f);
        pull.inputReleaseToLaunchObject();
        Assert.True(Holds(box) && !pull.grabbed);
        RunUntil(() => pull.grabbed, 2);
        for (int i = 0; i < 30; i++)
        {
            pull.inputHoldToLaunchObject();
            RunFrame();
        }
        // Thirty frames are half a second, and about 750 means that the charge grows by some 1500
        // a second.
        Assert.InRange(pull.holdTimer, 700, 800);
        Assert.True(pull.chargingThrowObject);
    }

    [Fact]
    public void Somebody_who_is_lifted_is_limp_and_gets_up_again()
    {
        Give("gravity gun");
        pull.ableToGrabTags = ["enemy"];
        // The tool expects a mask, so the layer number is shifted into its bit.
        pull.layer = 1 << GameLayers.Hunters;
        var victim = Add(StandIn.Make(Survivor.Creature, new(0, 0, 5)));
        victim.Layer = GameLayers.Hunters;
        Run(.5f);
        pull.inputGrabObject();
        Run(1.5f);
        var limbs = victim.Get<ragdollActivator>();
        Assert.True(limbs.isRagdollActive() && pull.isGrabbedObject());
        Assert.InRange(pull.objectHeldRigidbody.Position.Y, 1, 3);
        // Hanging still for four more seconds must not count as having come to rest, or the victim
        // would get up in midair.
        Run(4);
        Assert.True(limbs.isRagdollActive(), "as long as he hangs there");
        pull.setWeaponActiveState(false);
        RunUntil(() => limbs.currentState == ragdollActivator.ragdollState.animated, 12);
    }

    [Fact]
    public void What_is_sucked_in_goes_into_the_bag_while_there_is_room_and_comes_out_of_the_muzzle_again()
    {
        var can = Belongings.Template();
        can.Add(new Body());
        can.Add(new BoxCollider { Size = new(.2f) });
        // One slot of two makes room for two cans, so the third has to stay in the scene.
        Belongings owner = new(static bag =>
        {
            (bag.inventorySlotAmount, bag.amountPerSlot) = (1, 2);
            bag.setTotalAmountWhenDropObject = true;
        },
            [new CapsuleCollider { Height = 1.8f, Center = new(0, .9f, 0) }],
            new inventoryInfo { Name = "Can", inventoryObjectPrefab = can, canBeDropped = true });
        SceneObject muzzle = new("Muzzle") { Position = new(0, 0, .5f) };
        suction = new()
        {
            playerControllerManager = owner.Character.Get<playerController>(), mainInventoryManager = owner.Bag, layerToDetect = Loose, maxDistanceGrab = 8,
            holdDistance = 1, storeObjectsOnInventory = true, minDistanceToStoreObjects = 1.5f, expelEnabled = true, expelObjectsOneByOne = true,
            expelTransformPosition = muzzle.Transform, expelForce = 8,
        };
        Add(new("Gun") { Position = new(0, 1.6f, 0), Parts = [muzzle, suction] });
        Range.Wall(new(0, -.5f, 0), new(60, 1, 60));
        Run(.1f);

        suction.enableVacuum();
        // While the vacuum runs, the bag is kept from equipping weapons it picks up; switching off
        // lifts this again.
        Assert.True(owner.Bag.equipWeaponsWhenPickedPaused);
        for (int i = 0; i < 3; i++)
        {
            owner.List.spawnInventoryObjectByName("Can", 1, new(0, 1.6f, 5), Quaternion.Identity);
            Run(1);
        }
        Assert.Equal("Can 2", owner.Slots);
        // the third found no room
        var left = Scenes.FindAll<pickUpObject>();
        Assert.Equal((1, 0), (left.Count, left[0].SceneObject.Layer));
        suction.disableVacuum();
        Assert.False(owner.Bag.equipWeaponsWhenPickedPaused);
        // Removed so that the search for a pickup below can only find a can that came out of the
        // bag.
        left[0].SceneObject.Destroy();

        suction.enableOrDisableExpel(true);
        // The first can leaves between .4 and .6 seconds after the start. Once the bag is empty,
        // expelling switches itself off.
        Run(.4f);
        Assert.Equal("Can 2", owner.Slots);
        Run(.2f);
        Assert.Equal("Can 1", owner.Slots);
        Assert.True(Scenes.Find<pickUpObject>().Get<Body>().Velocity.Z > 5);
        Run(1.2f);
        Assert.Equal(("", false), (owner.Slots, suction.expelActive));
    }
}
