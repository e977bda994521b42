/*
 * Describes a petrol can and builds one that lies in the world as a pickup. Thing holds the data
 * and the callback that shapes body and cap; Lying asks it for a solid object and adds the pickup,
 * its fuel component and a trigger. Rattle is hooked to the pickup's taken event and plays the
 * sound.
 */
using static Engine.Shape;

namespace HollowHunt;

public static class PetrolCan
{
    public static readonly Thing Thing = new("Petrol Can")
    {
        Description = "Drive over it. Whoever left it won't need it.",
        Weight = 9, Scale = .5f, Portrait = new(14, -44, 0),
        RightHand = new(new(0, .45f, 0), new(0, 0, 1), new(0, 1, 0)),
        Solid = [new(new(-.09f, 0, -.18f), new(.09f, .46f, .18f))],
        Sounds = new()
        {
            Use = Blows.Metal("petrol can", 420, .3f), Hit = Blows.Metal("petrol can", 360, .4f), Draw = Blows.Metal("petrol can", 460, .1f, .3f),
            Keep = Blows.Metal("petrol can", 400, .25f, .5f)
        },
        Shape = can =>
        {
            Finish green = Finish.Painted(new(.2f, .26f, .13f)), steel = Finish.Steel;
            var body = can.Piece("Body", green);
            body.Add(green, Block(new(0, .2f, 0), new(.17f, .39f, .34f), .035f));
            // a cross is pressed into either side
            body.BothSides(side =>
            {
                // The two ways give the two diagonals: -1 climbs from z -.12 to .12, 1 the other
                // way round. The limb's centre lies .003 outside the wall at x -.085, so a radius
                // of .009 cuts about .006 deep.
                foreach (int way in (int[])[-1, 1])
                    side.Carve(green, Limb(new(-.088f, .06f, way * .12f), new(-.088f, .34f, way * -.12f), .009f, .009f));
            });
            foreach (float x in (float[])[-.05f, 0, .05f]) body.Add(green, Limb(new(x, .44f, -.07f), new(x, .44f, .1f), .011f, .011f));
            // The posts reach from y .38, inside the body whose top is at .395, up to .44, the
            // middle of the three bars.
            body.Add(green, Block(new(0, .41f, -.07f), new(.12f, .06f, .018f), .006f), Block(new(0, .41f, .1f), new(.12f, .06f, .018f), .006f));
            can.Piece("Cap", steel).Add(steel, Cone(new(0, .39f, -.13f), new(0, .44f, -.15f), .032f, .03f, .004f));
        },
    };

    /// <summary>As many seconds at full throttle as it is worth to a car that drives over it.</summary>
    public static SceneObject Lying(int seconds)
    {
        var can = Thing.MakeSolid();
        can.Add(new pickUpObject
        {
            amount = seconds, pickUpOption = pickUpObject.pickUpMode.trigger, usableByVehicles = true,
            // it is gone by then, and its driver sits among his motor's noise
            useEventOnTaken = true, eventOnTaken = { Rattle },
        });
        can.Add(new vehicleFuelPickup());
        // Much wider than the can, so that a car need not hit it exactly.
        can.Add(new SphereCollider { IsTrigger = true, Center = new(0, .3f, 0), Radius = 1.1f });
        return can;
    }

    static void Rattle() => Sounds.Play(Thing.Sounds.Keep, group: SoundGroup.Effects);
}
