using static Engine.Shape;

namespace HollowHunt;

/// <summary>What the survivor can wear.</summary>
public static class Attire
{
    public static readonly Dye[]
        TopDyes = [new("Top Rust", new(.42f, .14f, .07f)), new("Top Moss", new(.15f, .22f, .1f)), new("Top Night", new(.08f, .11f, .2f)),
            new("Top Ash", new(.42f, .42f, .4f))],
        TrousersDyes = [new("Trousers Earth", new(.27f, .19f, .12f)), new("Trousers Olive", new(.2f, .22f, .12f)), new("Trousers Coal", new(.07f, .07f, .075f)),
            new("Trousers Sand", new(.48f, .41f, .3f))];

    static readonly Color canvas = new(.33f, .27f, .18f), wool = new(.3f, .32f, .34f), hide = new(.2f, .11f, .065f), denim = new(.16f, .19f, .25f);

    /// <summary>Worn day by day, chosen before a mirror.</summary>
    public static readonly Garment[]
        Tops = [new("Field Jacket", "Torso") { Dyed = canvas, Dyes = TopDyes, Shape = FieldJacket }, new("Leather Jacket", "Torso") { Shape = LeatherJacket },
            new("Pullover", "Torso") { Dyed = wool, Dyes = TopDyes, Shape = Pullover }],
        Trousers = [new("Jeans", "Legs") { Dyed = denim, Dyes = TrousersDyes, Shape = Jeans }, new("Leather Trousers", "Legs") { Shape = LeatherTrousers }],
        Shoes = [new("Work Boots", "Feet") { Shape = body => Boots(body, Leather(new(.16f, .1f, .07f))) }],
        Gloves = [new("Leather Gloves", "Hands") { Shape = body => Glove(body, Leather(hide)) }],
        Hats = [new("Flat Cap", "Head") { Dyed = canvas, Dyes = TopDyes, Shape = Cap },
            new("Headscarf", "Head") { Dyed = wool, Dyes = TopDyes, Shape = Headscarf }];

    /// <summary>Plates that lie over whatever is worn.</summary>
    public static readonly Garment[] Armour =
    [
        new("Helmet", "Head") { Shape = Lining, Plates = Helmet }, new("Breastplate", "Torso") { Plates = Breastplate },
        new("Gauntlets", "Hands") { Plates = Gauntlets }, new("Greaves", "Legs") { Plates = Greaves },
    ];

    static Clay Leather(Color color) => new(color)
    {
        Wet = .38f, Blend = .02f, Relief = .0035f, Grain = new(.03f, .12f, .03f), Folds = .5f, Spots = (color * .6f).WithAlpha(.5f), SpotSize = .05f
    };
    static readonly Clay brass = new(new(.4f, .3f, .14f)) { Wet = .8f, Blend = .002f }, steel = new(new(.62f, .63f, .65f)) { Blend = .004f };

    static void FieldJacket(Sculpture body)
    {
        var cloth = Clothes.Cloth(canvas, .007f);
        body.Shirt(cloth, 1.3f);
        Hem(body, cloth);
        Collar(body, cloth);
        Studs(body, brass, 6, .085f, .009f);
        body.Grows(cloth, .022f, legs: false);
    }

    static void LeatherJacket(Sculpture body)
    {
        var skin = Leather(hide) with { Wet = .2f, Relief = .006f };
        body.Shirt(skin, 1.1f);
        Hem(body, skin);
        Collar(body, skin);
        Studs(body, steel with { Wet = .7f, Color = new(.35f, .35f, .36f) }, 17, .03f, .0055f);
        body.At(Bone.Spine).Add(skin with { Color = hide * .55f, Blend = .004f }, Ring(new(0, -.03f, 0), .128f, .012f).Wide(1.18f, .95f));
        body.Grows(skin, .02f, legs: false);
    }

    static void Pullover(Sculpture body)
    {
        Clay knit = Clothes.Cloth(wool, .006f) with { Grain = new(.02f, .06f, .02f) };
        body.Shirt(knit, 1.5f);
        Hem(body, knit);
        var neck = body.At(Bone.UpperChest).From(body.At(Bone.UpperChest).Joint(Bone.Neck));
        neck.Add(knit with { Blend = .008f, Relief = 0 }, Ring(new(0, .005f, 0), .07f, .016f).Turned(pitch: 12),
            Ring(new(0, .028f, -.004f), .066f, .015f).Turned(pitch: 12));
        body.Grows(knit, .024f, legs: false);
    }

    /// <summary>Plates are solid: what they lie on fills them.</summary>
    static void Breastplate(Sculpture body)
    {
        var chest = body.At(Bone.Chest);
        float up = chest.Joint(Bone.UpperChest).Y;
        Clay cut = new(steel.Color) { Blend = .004f };
        chest.Add(steel with { Blend = .03f }, Ball(new(0, up * .7f, .004f), new Vector3(.19f, .25f, .152f)),
            Limb(new(0, up + .04f, .12f), new(0, -.1f, .13f), .026f, .02f));
        chest.Carve(cut, Block(new(0, up + .24f, 0), new Vector3(.8f, .24f, .8f)), Block(new(0, -.31f, 0), new Vector3(.8f, .3f, .8f)));
        chest.BothSides(side => side.Carve(cut, Ball(new(-.225f, up + .04f, 0), new Vector3(.075f, .13f, .14f))));
        chest.Carve(cut, Ball(new(0, up + .15f, .1f), new Vector3(.085f, .075f, .12f)));
        body.BothSides(side =>
        {
            var arm = side.At(Bone.LeftUpperArm);
            var along = Vector3.Normalize(arm.Tip(Bone.LeftUpperArm));
            for (int i = 0; i < 3; i++)
                arm.Add(steel, Cone(along * (-.035f + i * .04f), along * (.018f + i * .042f), .086f - i * .006f, .08f - i * .007f, .008f));
        });
        body.Change("Belly", fat => fat.At(Bone.Spine).Add(steel with { Blend = .06f }, Ball(new(0, .012f, .072f), new Vector3(.207f, .19f, .2f)),
            // what bulges out of the trousers lies below it at the back as well
            Ball(new(0, -.05f, .012f), new Vector3(.238f, .22f, .2f))));
        body.Change("Muscles", strong => strong.BothSides(side =>
        {
            side.At(Bone.UpperChest).Add(steel with { Blend = .06f }, Ball(new(-.1f, -.02f, .065f), new Vector3(.135f, .11f, .115f)));
            var arm = side.At(Bone.LeftUpperArm);
            arm.Add(steel with { Blend = .01f }, Cone(arm.Tip(Bone.LeftUpperArm) * -.12f, arm.Tip(Bone.LeftUpperArm) * .48f, .104f, .094f, .008f));
        }));
    }

    static void Jeans(Sculpture body)
    {
        var cloth = Clothes.Cloth(denim);
        body.Trousers(cloth, .6f);
        body.Grows(cloth, .012f, chest: false);
    }

    static void LeatherTrousers(Sculpture body)
    {
        var skin = Leather(new(.15f, .1f, .07f));
        body.Trousers(skin, .4f);
        body.Grows(skin, .012f, chest: false);
    }

    static void Greaves(Sculpture body)
    {
        body.BothSides(side =>
        {
            Leg(side, Bone.LeftUpperLeg, .106f, .084f);
            Leg(side, Bone.LeftLowerLeg, .084f, .066f);
            side.At(Bone.LeftLowerLeg).Add(steel with { Blend = .006f }, Ball(new(0, .004f, .04f), new Vector3(.06f, .066f, .046f)));
        });
        body.Change("Belly", _ => { });
        body.Change("Muscles", strong => strong.BothSides(side => Leg(side, Bone.LeftUpperLeg, .115f, .094f)));

        // before the leg, with straps behind it
        void Leg(Place side, Bone bone, float wide, float narrow)
        {
            var leg = side.At(bone);
            var tip = leg.Tip(bone);
            leg.Add(steel, Cone(tip * .2f + new Vector3(0, 0, .012f), tip * .84f + new Vector3(0, 0, .01f), wide, narrow, .01f).Wide(1, .92f));
        }
    }

    static void Boots(Sculpture body, Clay leather)
    {
        body.Shoes(leather, 1.08f);
        body.BothSides(side =>
        {
            var ankle = side.At(Bone.LeftFoot).On(Bone.LeftLowerLeg);
            ankle.Add(leather with { Blend = .012f }, Cone(new(0, -.02f, -.004f), new(0, .1f, -.004f), .048f, .052f, .008f));
            ankle.Carve(new(leather.Color * .3f) { Blend = .004f }, Cone(new(0, .07f, -.004f), new(0, .14f, -.004f), .045f, .046f));
        });
    }

    static void Glove(Sculpture body, Clay leather) => body.Finely().BothSides(side =>
    {
        side.Hand(leather with { Relief = .001f, Blend = .01f }, leather, 1.35f);
        var hand = side.At(Bone.LeftHand);
        var along = Vector3.Normalize(hand.Tip(Bone.LeftHand));
        hand.On(Bone.LeftLowerArm).Add(leather with { Blend = .006f }, Cone(along * -.05f, along * .015f, .045f, .036f, .006f));
    });

    static void Gauntlets(Sculpture body) => body.Finely().BothSides(side =>
    {
        var hand = side.At(Bone.LeftHand);
        Vector3 along = Vector3.Normalize(hand.Tip(Bone.LeftHand)), back = new(along.Y, -along.X, 0);
        float palm = hand.Tip(Bone.LeftHand).Length();
        hand.On(Bone.LeftLowerArm).Add(steel, Cone(along * -.13f, along * -.005f, .06f, .047f, .006f));
        // plates over the back of the hand, each a little over the next
        for (int i = 0; i < 3; i++)
            hand.Add(steel, Ball(along * palm * (.18f + i * .3f) + back * .017f, new Vector3(.018f, .01f, .046f))
                .Turned(roll: MathF.Atan2(along.Y, along.X) * 180 / MathF.PI));
    });

    static void Cap(Sculpture body)
    {
        var head = body.At(Bone.Head).In(.21f);
        var cloth = Clothes.Cloth(canvas, .002f) with { Blend = .02f };
        head.Add(cloth, Ball(new(0, .68f, -.03f), new Vector3(.44f, .41f, .52f)));
        head.Carve(new(cloth.Color * .4f) { Blend = .01f }, Block(new(0, .35f, 0), new Vector3(2, .42f, 2)).Turned(pitch: 6));
        head.Add(cloth with { Blend = .03f }, Ball(new(0, .57f, .55f), new Vector3(.3f, .045f, .32f)).Turned(pitch: 14));
        head.Add(cloth with { Blend = .01f }, Ball(new(0, 1.07f, -.04f), new Vector3(.035f, .02f, .035f)));
    }

    /// <summary>Over the hair and tied under the chin.</summary>
    static void Headscarf(Sculpture body)
    {
        var head = body.At(Bone.Head).In(.21f);
        var cloth = Clothes.Cloth(wool, .004f) with { Blend = .05f };
        head.Add(cloth, Ball(new(0, .66f, -.1f), new Vector3(.43f, .41f, .47f)), Ball(new(0, .3f, -.28f), new Vector3(.34f, .42f, .26f)));
        head.BothSides(side => side.Add(cloth, Strand([new(-.3f, .9f, .2f), new(-.4f, .6f, .14f), new(-.36f, .2f, .1f), new(-.12f, -.13f, .28f)], .05f, .06f)));
        head.Add(cloth with { Blend = .02f }, Ball(new(0, -.15f, .3f), new Vector3(.075f, .06f, .06f)),
            Limb(new(0, -.16f, .32f), new(-.09f, -.36f, .3f), .035f, .05f), Limb(new(0, -.16f, .32f), new(.07f, -.38f, .31f), .035f, .045f));
    }

    static void Lining(Sculpture body)
    {
        var head = body.At(Bone.Head).In(.21f);
        var leather = Leather(new(.12f, .08f, .05f)) with { Relief = 0 };
        head.Add(leather, Ball(new(0, .62f, -.06f), new Vector3(.43f, .43f, .5f)));
        head.Carve(new(leather.Color * .5f) { Blend = .02f }, Block(new(0, .12f, .42f), new Vector3(.5f, .9f, .8f), .1f));
        // the strap under the chin
        head.BothSides(side => side.On(Bone.Jaw).Add(leather, Bow(new(-.4f, .45f, .02f), new(-.36f, -.1f, .1f), new(0, -.17f, .24f), .022f, .022f)));
    }

    static void Helmet(Sculpture body)
    {
        var head = body.At(Bone.Head).In(.21f);
        Clay plate = steel with { Blend = .04f }, cut = new(steel.Color * .6f) { Blend = .02f };
        head.Add(plate, Ball(new(0, .64f, -.05f), new Vector3(.48f, .48f, .56f)), Ball(new(0, .32f, -.12f), new Vector3(.47f, .42f, .48f)));
        head.Add(plate, Strand([new(0, .72f, .48f), new(0, 1.02f, .28f), new(0, 1.12f, -.06f), new(0, 1f, -.38f), new(0, .7f, -.58f)], .04f, .035f));
        // open before the face and around the neck, with a bar over the nose
        head.Carve(cut, Block(new(0, .1f, .52f), new Vector3(.54f, .96f, .9f), .1f), Ball(new(0, -.2f, .1f), new Vector3(.6f, .2f, .6f)));
        head.Add(steel with { Blend = .03f }, Limb(new(0, .64f, .52f), new(0, .32f, .6f), .045f, .03f).Wide(1, .6f));
        head.Add(plate with { Blend = .02f }, Ring(new(0, .6f, -.05f), .49f, .022f).Wide(1, 1.15f).Turned(pitch: 4));
    }

    /// <summary>Buttons or the teeth of a zip, from the collar down.</summary>
    static void Studs(Sculpture body, Clay metal, int count, float apart, float size)
    {
        for (int i = 0; i < count; i++)
        {
            var at = body.Front(.012f, body.Joint(Bone.Neck).Y - .1f - i * apart);
            var bone = at.Y > body.Joint(Bone.Chest).Y ? Bone.Chest : Bone.Spine;
            body.At(bone).Add(metal, Ball(at - body.Joint(bone), new Vector3(size, size, size * .6f)));
        }
    }

    static void Hem(Sculpture body, Clay cloth) =>
        body.At(Bone.Hips).Add(cloth with { Blend = .012f }, Cone(new(0, -.05f, -.005f), new(0, .17f, 0), .152f, .134f, .01f).Wide(1.17f, .98f));

    static void Collar(Sculpture body, Clay cloth)
    {
        var neck = body.At(Bone.UpperChest).From(body.At(Bone.UpperChest).Joint(Bone.Neck));
        neck.Add(cloth with { Blend = .008f, Relief = 0 }, Tube(new(0, -.03f, -.004f), new(0, .045f, -.012f), .088f, .078f, .014f).Turned(pitch: 12));
        neck.Carve(new(cloth.Color.WithAlpha(0)) { Blend = .008f }, Ball(new(0, .02f, .1f), new Vector3(.03f, .07f, .07f)));
    }
}
