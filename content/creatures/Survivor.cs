using Engine;
using static Engine.Shape;

namespace HollowHunt;

/// <summary>The one who is hunted. Seen from within, only the arms and hands show.</summary>
public static class Survivor
{
    public static readonly Creature Creature = new("Survivor")
    {
        Description = "You.",
        Stand = Clips.IdleWary, Walk = Gaits.Walk, Chase = Gaits.Run, Greet = Clips.IdleWary, Attack = Clips.Swing, Kill = Clips.Shove,
        Voice = new() { Pitch = 120, Rough = .1f },
        Shape = body =>
        {
            Clay skin = new(new(.7f, .54f, .45f)) { Blend = .03f, Spots = new(.62f, .4f, .34f, .35f), SpotSize = .04f, Wet = .3f };
            Clay nail = new(new(.78f, .62f, .55f)) { Wet = .6f };
            var denim = Clothes.Cloth(new(.16f, .19f, .25f));
            var canvas = Clothes.Cloth(new(.33f, .27f, .18f), .007f);
            Clay leather = new(new(.16f, .1f, .07f)) { Wet = .35f };

            body.Trousers(denim, .6f);
            body.Shoes(leather, 1.05f);
            body.Shirt(canvas, 1.3f);
            body.Throat(skin);
            body.BothSides(side => side.Hand(skin, nail));

            var head = body.At(Bone.Head).In(.21f);
            var face = skin with { SpotSize = .15f };
            head.Skull(face);
            head.Nose(face, .9f);
            head.Lips(face with { Color = new(.58f, .36f, .32f) });
            head.BothSides(side =>
            {
                side.Ear(face);
                side.Eye(face, new(new(.8f, .77f, .73f)) { Wet = 1 }, new(new(.2f, .15f, .08f)) { Wet = 1 }, open: .5f);
            });
            Clay hair = new(new(.1f, .07f, .05f)) { Blend = .03f, Relief = .012f, Grain = new(.05f, .2f, .12f), Folds = .7f, Wet = .2f };
            head.Add(hair, Ball(new(0, .7f, -.09f), new Vector3(.39f, .36f, .42f)));
        },
    };
}
