/*
 * Builds a wall box in which some fuses are missing and ties it to what the player carries.
 * FuseBox first draws the case and a row of fuses, of which the first is shown and the others are
 * hidden and collected in fuses. It then puts in a trigger whose useInventoryObject asks for that
 * many fuses, with the hidden ones to be enabled for it and lit as the thing to be switched on.
 */
using static Qorvel.useInventoryObject;

namespace HollowHunt;

static class FuseBoxes
{
    static readonly Material paint = new()
    {
        Surface = SurfaceKind.Metal, Color = new(.24f, .3f, .27f), SecondColor = new(.3f, .17f, .1f), Metal = .2f, Shine = .4f, Wear = .7f
    };

    /// <summary>An open box on a wall in which fuses are missing. Its spot is the middle of the box, with the wall ahead.</summary>
    /// <param name="lit">Has current as soon as all are in.</param>
    public static void FuseBox(this Site at, int missing, SceneObject lit)
    {
        const float wide = .44f, high = .5f, deep = .13f, apart = .15f;
        at.Box(paint, new(0, 0, deep), new(wide, high, .02f)).Box(Stuffs.Dark, new(0, 0, deep - .015f), new(wide - .04f, high - .04f, .012f));
        foreach (int side in (int[])[-1, 1])
            at.Box(paint, new(side * wide / 2, 0, deep / 2 + .005f), new(.02f, high, deep))
                .Box(paint, new(0, side * high / 2, deep / 2 + .005f), new(wide, .02f, deep));
        // Both the spot and the box are moved by half the width, so the door turns about the left
        // edge of the case, as on a hinge.
        at.At(-wide / 2, 0, 0).Turned(-25).Box(paint, new(-wide / 2, 0, 0), new(wide, high, .015f));
        at.Tube(Stuffs.Iron, new(.1f, high / 2, deep * .6f), new(.1f, high / 2 + .75f, deep * .6f), .016f, sides: 8);

        List<SceneObject> fuses = [];
        // Runs missing + 1 times, for the fuse that is still in place. With two missing, x is
        // -.15, 0 and .15, and just the first is active; missing / 2f keeps an uneven number
        // centred too, as -.075 and .075 for one.
        for (int i = 0; i <= missing; i++)
        {
            float x = (i - missing / 2f) * apart;
            foreach (int end in (int[])[-1, 1]) at.Box(Stuffs.Steel, new(x, end * .042f, deep - .035f), new(.035f, .018f, .03f));
            var fuse = PowerFuse.Thing.Make();
            fuse.Transform.SetLocalPose(new(x, 0, deep - .055f), Quaternion.Euler(90, 0, 0));
            // one has held out
            if (i > 0) fuses.Add(fuse);
            fuse.Active = i == 0;
            at.Put(fuse);
        }
        at.Put(new("Fuse Box")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(0, -.4f, -.7f), Size = new(1.6f, 2, 1.6f) }, Usable.Prompt("Fuse Box", "Put in a fuse", ""),
                new SoundSource { NearDistance = 1, FarDistance = 20 },
                new useInventoryObject
                {
                    useInventoryType = useInventoryObjectType.button, inventoryObjectAction = "Put in a fuse", useCustomObjectNotFoundMessage = true,
                    objectNotFoundMessage = "You have no fuse.", objectUsedMessage = "There is light.", disableObjectActionAfterUse = true,
                    enableObjectWhenActivate = true, objectToEnable = lit, inventoryObjectNeededList =
                    [
                        new()
                        {
                            // fuses has as many entries as amountNeeded, one for each hidden fuse.
                            useObjectNeededName = true, objectNeededName = PowerFuse.Thing.Name, amountNeeded = missing, useObjectAction = true,
                            objectAction = "Put in a fuse", useObjectSound = true, usedObjectSound = PowerFuse.Thing.Sounds.Use,
                            inventoryObjectNeededList = fuses.ConvertAll(fuse => new inventoryElementNeededInfo { enableObject = true, objectToEnable = fuse }),
                        },
                    ],
                },
            ],
        });
    }
}
