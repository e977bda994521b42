/*
 * Builds five variants of one clothed human through a single factory: they share clips, kill,
 * voice and sculpting, and differ in name, description, colours, size and hood. The Shape callback
 * lays down clothes first, then hands, then the head, and last registers the named changes Belly,
 * Jaw and Nose on top of that body. The head routine returns the place it worked in, so hair, hood
 * and brows go on in the same head units.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>The one who is hunted. Seen from within, only the arms and hands show.</summary>
public static class Survivor
{
    public static readonly Creature Creature = Wearing("Survivor", "You.", new(.33f, .27f, .18f), new(.16f, .19f, .25f));

    /// <summary>Those who fight for him and against him, so that one knows them by their coats.</summary>
    public static readonly Creature Friend = Wearing("Friend", "Is on your side.", new(.05f, .3f, .5f), new(.2f, .2f, .19f)),
        Challenger = Wearing("Challenger", "Wants to know who is stronger.", new(.5f, .045f, .03f), new(.07f, .065f, .065f), isHooded: true);

    /// <summary>Those who aren't as large as others.</summary>
    public static readonly Creature Child = Wearing("Child", "You, long ago.", new(.5f, .1f, .07f), new(.16f, .19f, .25f), size: .66f),
        Giant = Wearing("Giant", "You, in your dreams.", new(.12f, .26f, .16f), new(.2f, .17f, .14f), size: 1.35f);

    /// <summary>
    /// The Shape lambda captures the coat, the trousers and the hood flag, whereas size enters
    /// through the proportions alone.
    /// </summary>
    static Creature Wearing(string name, string description, Color coat, Color trousers, bool isHooded = false, float size = 1) => new(name)
    {
        Proportions = new() { Size = size },
        Description = description, IsPerson = true,
        Stand = Clips.IdleWary, Walk = Gaits.Walk, Chase = Gaits.Run, Greet = Clips.IdleWary, Attack = Clips.Swing,
        Kills = [new(Catch.Anywhere, static _ => Clips.Shove)],
        Voice = new() { Pitch = 120, Rough = .1f },
        Shape = body =>
        {
            Clay skin = new(new(.7f, .54f, .45f)) { Blend = .03f, Spots = new(.62f, .4f, .34f, .35f), SpotSize = .04f, Wet = .3f };
            Clay nail = new(new(.78f, .62f, .55f)) { Wet = .6f };
            var denim = Clothes.Cloth(trousers);
            var canvas = Clothes.Cloth(coat, .007f);
            Clay leather = new(new(.16f, .1f, .07f)) { Wet = .35f };

            body.Shirt(canvas, 1.3f);
            body.Trousers(denim, .6f);
            body.Shoes(leather, 1.05f);
            // The jacket ends over the hips; collar, buttons, two pockets.
            var hips = body.At(Bone.Hips);
            // Reaches from .05 below the hip joint to .17 above it and so covers the join of shirt
            // and trousers. Widened, the hem measures about .178 to the side and .149 to the
            // front.
            hips.Add(canvas with { Blend = .012f }, Cone(new(0, -.05f, -.005f), new(0, .17f, 0), .152f, .134f, .01f).Wide(1.17f, .98f));
            // Centred just beyond the hem's front, so that it cuts a narrow groove there.
            hips.Carve(new(new(.1f, .08f, .05f)) { Blend = .004f }, Block(new(.004f, -.03f, .175f), new Vector3(.008f, .12f, .08f)));
            body.Throat(skin);
            Clay brass = new(new(.4f, .3f, .14f)) { Wet = .8f, Blend = .002f };
            for (int i = 0; i < 6; i++)
            {
                // The neck's height is taken relative to the hips, so the hips' own height is
                // added to get body coordinates. Buttons then sit from .1 (i = 0) to .525 (i = 5)
                // below the neck.
                var at = body.Front(.012f, hips.Joint(Bone.Neck).Y + body.Joint(Bone.Hips).Y - .1f - i * .085f);
                // A bone's place counts from its joint, hence the subtraction. Both conditions
                // must choose the same bone, or the button lands off by the distance between the
                // two joints.
                body.At(i < 3 ? Bone.Chest : Bone.Spine).Add(brass, Ball(at - body.Joint(i < 3 ? Bone.Chest : Bone.Spine), new Vector3(.009f, .009f, .005f)));
            }
            // Moves the origin to the neck joint, so the collar's numbers count from there.
            var neck = body.At(Bone.UpperChest).From(body.At(Bone.UpperChest).Joint(Bone.Neck));
            neck.Add(canvas with { Blend = .008f, Relief = 0 }, Tube(new(0, -.03f, -.004f), new(0, .045f, -.012f), .088f, .078f, .014f).Turned(pitch: 12));
            // Opens the collar in front only: the ball reaches back from z .1 to z .03, and the
            // rear of the tube stays.
            neck.Carve(new(canvas.Color.WithAlpha(0)) { Blend = .008f }, Ball(new(0, .02f, .1f), new Vector3(.03f, .07f, .07f)));
            body.Finely().BothSides(side => side.Hand(skin, nail));

            // The Jaw and Nose changes below use this clay too, so that what they add matches the
            // face.
            var face = skin with { SpotSize = .15f };
            var head = Head(body, face);
            // Needed under a hood as well, because the brows are made of it.
            Clay hair = new(new(.1f, .07f, .05f)) { Blend = .03f, Relief = .012f, Grain = new(.05f, .2f, .12f), Folds = .7f, Wet = .2f };
            if (isHooded) Hood(head, canvas);
            else head.Add(hair, Ball(new(0, .7f, -.09f), new Vector3(.39f, .36f, .42f)));
            head.BothSides(side => side.Add(hair with { Relief = 0, Blend = .02f },
                Strand([side.Front(-.06f, .545f), side.Front(-.15f, .57f), side.Front(-.24f, .53f)], .014f, .009f)));

            body.Change("Belly", fat =>
            {
                // Reaches .24 ahead of the joint but only .09 behind it, so the bulk grows
                // forward.
                fat.At(Bone.Spine).Add(canvas with { Blend = .1f, Relief = 0 }, Ball(new(0, .01f, .075f), new Vector3(.185f, .17f, .165f)));
                fat.At(Bone.Hips).Add(canvas with { Blend = .08f, Relief = 0 }, Ball(new(0, .06f, .02f), new Vector3(.2f, .13f, .155f)));
            });
            // Uses the same .21 unit as the head routine; change one and the others must follow,
            // or these shapes miss the face.
            body.Change("Jaw", wide => wide.At(Bone.Head).In(.21f)
                .BothSides(side => side.Add(face with { Blend = .1f }, Limb(new(-.21f, .17f, .06f), new(-.09f, -.05f, .3f), .1f, .085f))));
            body.Change("Nose",
                large => large.At(Bone.Head).In(.21f).Add(face with { Blend = .05f }, Limb(new(0, .4f, .44f), new(0, .24f, .57f), .035f, .07f)));
        },
    };

    /// <summary>Over hair and forehead, and a cloth before the mouth.</summary>
    static void Hood(Place head, Clay cloth)
    {
        head.Add(cloth with { Blend = .02f }, Ball(new(0, .56f, -.08f), new Vector3(.46f, .52f, .5f)));
        // Reaches back to z .16, which leaves the rear of the hood whole; the darkened colour
        // shades the opening.
        head.Carve(cloth with { Blend = .03f, Color = cloth.Color * .3f }, Ball(new(0, .42f, .52f), new Vector3(.3f, .36f, .36f)));
        // Added after the carving, since the two overlap between y .06 and .34 and the opening
        // would otherwise cut into it.
        head.Add(new(new(.04f, .04f, .045f)) { Stuff = Stuff.Cloth, Blend = .02f }, Ball(new(0, .14f, .2f), new Vector3(.31f, .2f, .36f)));
    }

    /// <summary>His head and face without hair, whatever he wears.</summary>
    internal static Place Head(Place body, Clay face)
    {
        // From here lengths count in units of .21: a height of .7 is about .147 in body lengths.
        var head = body.At(Bone.Head).In(.21f);
        head.Skull(face);
        head.Nose(face, .9f);
        head.Mouth(face with { Color = new(.58f, .36f, .32f) });
        head.BothSides(side =>
        {
            side.Ear(face);
            side.Eye(face, new(new(.8f, .77f, .73f)) { Wet = 1 }, new(new(.2f, .15f, .08f)) { Wet = 1 }, open: .5f);
        });
        return head;
    }
}
