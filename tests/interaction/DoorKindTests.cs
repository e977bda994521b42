/*
 * Tries doors, a cupboard and grass that hides people, each in the settings a designer can choose.
 * Slide builds a door with one leaf that moves to a marker, and Somebody makes a visitor whom it
 * reacts to. The door and cupboard tests change something, run the scene long enough for the
 * movement and then look at the state or the place of the parts. The grass tests ask
 * isCharacterVisibleToAI instead, with the character entered either by a direct call or by his
 * collider touching the trigger.
 */
namespace HollowHunt.Tests;

/// <summary>Doors and drawers as designers can set them.</summary>
public class DoorKindTests : SceneTest
{
    readonly SceneObject leaf = new("Leaf"), open = new("Open") { Position = new(1, 0, 0) };

    doorSystem Slide(doorSystem.doorType type, bool closes = false)
    {
        // The leaf travels from 0 to 1 on the x axis, to where the marker stands. Without closes
        // the door has no timer, so a door that shuts does so for another reason.
        doorSystem door = new()
        {
            doorsInfo = [new() { doorMesh = leaf, openedPosition = open }], doorTypeInfo = type, tagListToOpen = ["Player"], openSpeed = 2,
            closeAfterTime = closes, timeToClose = 1
        };
        Add(new("Door") { new BoxCollider { IsTrigger = true, Size = new(2) }, door, leaf, open });
        Run(.1f);
        return door;
    }

    /// <summary>
    /// The tag must be in the door's tagListToOpen. The box is .5 wide and the door's trigger
    /// reaches 1 to each side, so a visitor at 9 is clearly outside.
    /// </summary>
    static SceneObject Somebody(Vector3 at) =>
        Add(new("Somebody") { Position = at, Tag = "Player", Parts = [new Body { IsKinematic = true }, new BoxCollider { Size = new(.5f) }] });

    [Fact]
    public void A_door_that_notices_people_stays_open_until_the_last_has_gone()
    {
        var door = Slide(doorSystem.doorType.trigger);
        SceneObject first = Somebody(default), second = Somebody(new(.5f, 0, 0));
        Run(1);
        Assert.True(door.isDoorOpened());
        Assert.Equal(open.Transform.LocalPosition, leaf.Transform.LocalPosition);
        first.Transform.Position = new(9, 0, 0);
        Run(1);
        Assert.True(door.isDoorOpened());
        second.Transform.Position = new(9, 0, 0);
        // Short enough to catch the door while it is still closing, which the return below relies
        // on.
        Run(.2f);
        Assert.True(door.exit);
        // whoever comes back meanwhile finds it opening again
        second.Transform.Position = default;
        Run(1);
        Assert.True(door.isDoorOpened());
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void A_door_does_not_wait_for_somebody_who_vanished_in_it(int way)
    {
        var door = Slide(doorSystem.doorType.trigger);
        var somebody = Somebody(default);
        Run(1);
        Assert.True(door.isDoorOpened());
        // In none of the three ways does he walk out of the trigger, so the door has to notice his
        // absence by other means than a departure.
        if (way == 0) somebody.Destroy();
        else if (way == 1) somebody.Active = false;
        else somebody.Get<Collider>().Enabled = false;
        Run(1);
        Assert.True(door.isDoorClosed());
    }

    [Fact]
    public void A_locked_door_is_shut_and_stays_so_until_it_is_unlocked()
    {
        var door = Slide(doorSystem.doorType.button);
        door.changeDoorsStateByButton();
        Run(1);
        Assert.True(door.isDoorOpened());
        // Locking an open door also shuts it. The press that follows must change nothing while the
        // lock holds.
        door.lockDoor();
        Run(1);
        door.changeDoorsStateByButton();
        Run(1);
        Assert.True(door.locked && door.isDoorClosed());
        // Unlocking opens the door by itself; no press comes in between.
        door.unlockDoor();
        Run(1);
        Assert.True(door.isDoorOpened());
    }

    [Fact]
    public void A_shot_opens_a_door_for_a_while()
    {
        var door = Slide(doorSystem.doorType.shoot, closes: true);
        // What hits the door must carry a projectileSystem. The stone has none, so the door
        // doesn't even begin to open.
        door.doorsShooted(Add(new("Stone")));
        Assert.False(door.enter);
        door.doorsShooted(Add(new("Bullet") { new projectileSystem() }));
        Run(1);
        Assert.True(door.isDoorOpened());
        // By now 2.5 have passed since the shot, enough for the opening, the wait of 1 and the way
        // back.
        Run(1.5f);
        Assert.True(door.isDoorClosed());
    }

    [Fact]
    public void What_lies_in_a_cupboard_is_there_while_one_of_its_doors_is_open()
    {
        SceneObject left = new("Left"), right = new("Right"), turned = new("Turned") { Angles = new(0, 90, 0) }, cup = new("Cup") { Active = false };
        closetSystem cupboard = new()
        {
            openType = closetSystem.doorOpenType.rotate,
            closetDoorList =
            [
                new()
                {
                    // The cup is listed with the left door alone. That it also stays while just
                    // the right one is open depends on the two doors naming each other in
                    // othersDoors.
                    doorTransform = left.Transform, rotatedPosition = turned.Transform, openSpeed = 4, othersDoors = [right.Transform], objectsInDoor = [cup]
                },
                new() { doorTransform = right.Transform, rotatedPosition = turned.Transform, openSpeed = 4, othersDoors = [left.Transform] },
            ],
        };
        Add(new("Cupboard") { cupboard, left, right, turned, cup });
        Run(.1f);
        // Each call turns one door over: left opens, right opens, left shuts while right is still
        // open, and right shuts as the last. The cup may vanish only at that fourth step.
        foreach (var (door, isThere) in new[] { (left, true), (right, true), (left, true), (right, false) })
        {
            cupboard.changeDoorOpenCloseState(door.Transform);
            Run(.6f);
            Assert.Equal(isThere, cup.Active);
        }
        // Turns the left door back after .1, while it is still opening. It must return to its
        // start and take the cup away, as if it had been fully open.
        foreach (float wait in (float[])[.1f, .6f])
        {
            cupboard.changeDoorOpenCloseState(left.Transform);
            Run(wait);
        }
        Assert.False(cup.Active);
        Assert.True(Quaternion.Angle(left.Transform.Rotation, Quaternion.Identity) < 1);
    }

    [Fact]
    public void Grass_hides_those_who_crouch_in_it()
    {
        hideFromEnemiesSystem grass = new() { layerToCharacters = 1, characterNeedToCrouch = true };
        Add(new("Grass") { grass });
        var character = KitCharacter.Make().Transform.Children[0].SceneObject;
        Add(character.Transform.Root.SceneObject);
        var controller = character.Get<playerController>();
        // This grass has no collider, so he is entered and taken out by hand. Standing in it isn't
        // enough, because characterNeedToCrouch is set.
        grass.addCharacterFromHiddenZone(character);
        Run(.1f);
        Assert.True(controller.isCharacterVisibleToAI());
        controller.crouching = true;
        Run(.1f);
        Assert.False(controller.isCharacterVisibleToAI());
        grass.removeCharacterFromHiddenZone(character);
        // He is still crouching and no frame has run, so leaving alone makes him visible at once.
        Assert.True(controller.isCharacterVisibleToAI());
    }

    [Fact]
    public void Whoever_drives_out_of_the_grass_is_seen_where_he_gets_out()
    {
        Add(new("Grass") { new SphereCollider { IsTrigger = true, Radius = 2 }, new hideFromEnemiesSystem { layerToCharacters = 1 } });
        CapsuleCollider skin = new();
        var character = KitCharacter.Make("Ada", false, skin, new Body { IsKinematic = true }).Transform.Children[0].SceneObject;
        Add(character.Transform.Root.SceneObject);
        var controller = character.Get<playerController>();
        Run(.5f);
        Assert.False(controller.isCharacterVisibleToAI());
        // Switching off his collider, as when he gets into a vehicle, must not count as leaving
        // the grass. A door treats the same thing as a departure.
        skin.Enabled = false;
        Run(.5f);
        Assert.False(controller.isCharacterVisibleToAI());
        // He is moved before his collider comes back, so it wakes outside the grass, and only then
        // is he seen.
        character.Transform.Position = new(9, 0, 0);
        skin.Enabled = true;
        Run(.2f);
        Assert.True(controller.isCharacterVisibleToAI());
    }

    [Fact]
    public void Whoever_creeps_from_grass_to_grass_stays_hidden_until_it_is_mown()
    {
        var grass = new[] { 0, 2 }.Select(x => Add(new("Grass")
        {
            Position = new(x, 0, 0), Parts = [new SphereCollider { IsTrigger = true, Radius = 2 }, new hideFromEnemiesSystem { layerToCharacters = 1 }]
        })).ToList();
        hideCharacterFixedPlaceSystemPlayerManagement hiding = new();
        var character = KitCharacter.Make("Ada", false, new CapsuleCollider(), new Body { IsKinematic = true }, hiding).Transform.Children[0].SceneObject;
        // Connects the component with the character's manager before he enters the scene; the loop
        // below reads its playerHidingOnFreeZone.
        character.Get<playerComponentsManager>().mainHideCharacterFixedPlaceSystemPlayerManagement = hiding;
        Add(character.Transform.Root.SceneObject);
        // The two patches cover -2 to 2 and 0 to 4. At 1 he is in both, at 3 in the second and at
        // -1 in the first, so he leaves each of them once while the other still hides him.
        foreach (int x in (int[])[1, 3, 1, -1])
        {
            character.Transform.Position = new(x, 0, 0);
            Run(.1f);
            Assert.False(character.Get<playerController>().isCharacterVisibleToAI(), $"seen at {x}");
            Assert.True(hiding.playerHidingOnFreeZone);
        }
        // At -1 this is the only patch around him, so switching it off has to reveal him without a
        // frame in between.
        grass[0].Active = false;
        Assert.True(character.Get<playerController>().isCharacterVisibleToAI());
    }
}
