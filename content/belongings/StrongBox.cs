/*
 * A metal box that a key unlocks once, after which its contents lie inside. A user is announced
 * through setCurrentUser, then activateDevice asks his inventory for one key. The answer comes
 * back through two events that the builder ties to Open and Refuse; both rely on the user having
 * been set. Given and Recall carry the opened state over into a loaded game.
 */
namespace HollowHunt;

/// <summary>Opens for whoever has its key, once. What it holds lies in it then.</summary>
public class StrongBox : Behaviour, IRememberedPlace
{
    public getObjectFromInventorySystem asks;
    public getInventoryObjectSystem gives;
    public ClipPlayer door;
    public SoundSource voice;

    usingDevicesSystem user;

    public void setCurrentUser(SceneObject newUser)
    {
        user = newUser.Get<usingDevicesSystem>();
        asks.setCurrentPlayer(newUser);
        gives.getCurrentPlayer(newUser);
    }

    public void activateDevice() => asks.useInventoryObject(1);

    public void Open()
    {
        voice.PlayOnce(IronKey.Thing.Sounds.Use);
        door.Play("Open");
        gives.giveObjectToPlayer();
        user.removeDeviceFromListExternalCall(SceneObject);
        // Without the usable tag, and off the user's list, it no longer offers itself for
        // unlocking.
        SceneObject.Tag = "Untagged";
    }

    /// <summary>Whether it has been opened.</summary>
    public List<int> Given => [gives.objectObtained ? 1 : 0];

    /// <summary>
    /// Restores an opened box without a user: the contents are only marked as obtained, not given
    /// out again, and no sound is played. A list without a 1 leaves the box locked.
    /// </summary>
    public void Recall(List<int> given)
    {
        if (!given.Contains(1)) return;

        gives.objectObtained = true;
        door.Play("Open");
        // Jumps to the end of the clip, so the door stands open at once instead of swinging while
        // the game begins.
        door["Open"].Time = door["Open"].Length;
        SceneObject.Tag = "Untagged";
    }

    public void Refuse()
    {
        voice.PlayOnce(Hinges.Locked);
        user.checkShowObjectMessage("It is locked. There must be a key.", 3);
    }
}

static class StrongBoxes
{
    static readonly Material paint = new()
    {
        Surface = SurfaceKind.Metal, Color = new(.16f, .2f, .19f), SecondColor = new(.28f, .16f, .09f), Metal = .35f, Shine = .5f, Wear = .6f
    };

    /// <summary>Stands on the ground and is opened from before the spot.</summary>
    public static void StrongBox(this Site at, string holds, int amount)
    {
        const float wide = .62f, high = .72f, deep = .56f, wall = .05f, foot = .08f;
        // Heights count from the top of the feet from here on, so the feet themselves reach from
        // -.08 to 0.
        at = at.At(0, foot, 0);
        foreach (int side in (int[])[-1, 1])
        {
            // One pass makes a side wall and a level plate. For the plates .36 ± .335 gives
            // centres at .025 and .695, so the floor fills 0 to .05 and the top .67 to .72.
            at.Block(paint, new(side * (wide - wall) / 2, high / 2, deep / 2), new(wall, high, deep))
                .Block(paint, new(0, high / 2 + side * (high - wall) / 2, deep / 2), new(wide, wall, deep), Ground.Metal);
            foreach (float z in (float[])[.07f, deep - .07f]) at.Box(Stuffs.Iron, new(side * (wide / 2 - .07f), -foot / 2, z), new(.08f, foot, .08f));
        }
        at.Block(paint, new(0, high / 2, deep - wall / 2), new(wide, high, wall));
        at.Block(Stuffs.Oak, new(0, high * .46f, deep * .55f), new(wide - wall * 2, .02f, deep * .8f), Ground.Wood);

        // The leaf is built from its hinge at x = 0 and the door object stands at -wide / 2, so it
        // turns on its edge. Its width of .608 leaves .006 free on either side.
        var leaf = new Site().Box(paint, new(wide / 2, high / 2, 0), new(wide - .012f, high - .012f, .045f))
            .Box(Stuffs.Iron, new(wide / 2, high / 2, -.028f), new(wide - .12f, high - .12f, .012f))
            .Tube(Stuffs.Steel, new(wide * .78f, high * .55f, -.03f), new(wide * .78f, high * .55f, -.075f), .014f)
            .Tube(Stuffs.Steel, new(wide * .78f - .07f, high * .55f, -.075f), new(wide * .78f + .07f, high * .55f, -.075f), .011f)
            .Tube(Stuffs.Steel, new(wide * .78f, high * .55f - .07f, -.075f), new(wide * .78f, high * .55f + .07f, -.075f), .011f)
            .Ball(Stuffs.Dark, new(wide * .78f, high * .36f, -.034f), new(.022f, .034f, .01f));
        // The track finds what it turns by the name "Door", which the child below must keep. It
        // gives by 4 degrees in the first quarter of a second, then swings to 118.
        ClipPlayer door = new()
        {
            Clips = [new("Open", 1.3f) { Tracks = [new("Door") { Angles = [(0, default), (.25f, new(0, 4, 0)), (1.3f, new(0, 118, 0))] }] }]
        };
        SoundSource voice = new() { NearDistance = 1, FarDistance = 20 };
        // Contents appear .16 above the middle of the oak shelf, which lies at .46 of the height:
        // about .33 + .16 = .49.
        SceneObject inside = new("Inside") { Position = new(0, high * .46f + .16f, deep * .5f) };
        StrongBox box = new()
        {
            door = door, voice = voice, asks = new() { inventoryObjectName = IronKey.Thing.Name },
            gives = new()
            {
                inventoryObjectName = holds, objectAmount = amount, disableGetObjectAfterObtained = true, spawnAllInventoryObjects = true,
                positionToPlaceInventoryObject = inside.Transform
            },
        };
        box.asks.eventOnAmountAvailable.Add(box.Open);
        box.asks.eventOnAmountNotAvailable.Add(box.Refuse);
        // The trigger reaches from .35 before the front to .15 behind it, so that somebody
        // standing at the door is within it.
        at.Put(new("Strongbox")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(0, high / 2, -.1f), Size = new(wide, high, .5f) }, Usable.Prompt("Strongbox", "Unlock", ""),
                box, box.asks, box.gives, door, voice, inside,
                new SceneObject("Door") { Position = new(-wide / 2, 0, -.02f), Parts = [.. leaf.Finish()] },
            ],
        });
    }
}
