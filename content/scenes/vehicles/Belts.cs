/*
 * Makes ammunition loads for vehicles: Lie joins the pickup parts, a trigger and the box model
 * into one object, and hands it to a Restocked at the site as its template instead of putting it
 * there itself.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>Ammunition for armed vehicles, in a box: whoever drives over it has it.</summary>
static class Belts
{
    static readonly Finish olive = Finish.Painted(new(.25f, .28f, .16f), .25f), yellow = Finish.Painted(new(.8f, .6f, .1f), .3f);

    static readonly Thing box = new("Ammunition box")
    {
        Scale = .5f,
        Shape = static box =>
        {
            var body = box.Piece("Box", olive);
            body.Add(olive, Block(new(0, .2f, 0), new(.62f, .38f, .36f), .02f), Block(new(0, .4f, 0), new(.65f, .05f, .39f), .015f));
            body.BothSides(side => side.Add(olive, Limb(new(-.34f, .28f, -.08f), new(-.34f, .28f, .08f), .014f, .014f)));
            // A hair taller and deeper than the body (.39 against .38, .37 against .36), so the
            // stripe stands out from its faces.
            box.Piece("Stripe", yellow, grain: .5f).Add(yellow, Block(new(0, .22f, 0), new(.08f, .39f, .37f), .01f));
        },
    };

    /// <param name="of">The weapon's name.</param>
    public static void Lie(Site at, string of, int amount)
    {
        // The trigger spans 1.2 to each side and from -.1 to 1.7 in height, so passing close is
        // enough.
        SceneObject load = new("Ammunition for vehicles")
        {
            new pickUpObject { amount = amount, usableByPlayer = false, pickUpSound = Rifle.Thing.Sounds.Reload },
            new ammoPickup { ammoName = of, useCustomPickupMessage = false },
            new BoxCollider { IsTrigger = true, Center = new(0, .8f, 0), Size = new(2.4f, 1.8f, 2.4f) },
            new SoundSource { NearDistance = 6 }, box.Make(),
        };
        at.Put(new("Place of ammunition") { new Restocked { template = load } });
    }
}
