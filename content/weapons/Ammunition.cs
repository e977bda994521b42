using static Engine.Shape;

namespace HollowHunt;

/// <summary>Boxes of cartridges. Each is called after what its gun fires.</summary>
public static class Ammunition
{
    public static readonly Thing
        ForPistol = Of(Firearms.Pistol, new(.5f, .3f, .08f), .0049f), ForRevolver = Of(Firearms.Revolver, new(.12f, .2f, .34f), .006f),
        ForShotgun = Of(Firearms.Shotgun, new(.5f, .08f, .06f), .0095f), ForRifle = Of(Firearms.Rifle, new(.2f, .26f, .13f), .0056f),
        ForSubmachineGun = Of(Firearms.SubmachineGun, new(.3f, .3f, .3f), .0049f);

    public static readonly (Thing Thing, Firearm Gun, int Rounds)[] Boxes =
    [
        (ForPistol, Firearms.Pistol, 30), (ForRevolver, Firearms.Revolver, 12), (ForShotgun, Firearms.Shotgun, 12), (ForRifle, Firearms.Rifle, 30),
        (ForSubmachineGun, Firearms.SubmachineGun, 64),
    ];

    static Thing Of(Firearm gun, Color print, float thick) => new(gun.Ammo)
    {
        Description = "Combine it with its gun.", Weight = .4f, Scale = .16f, Portrait = new(34, -50, 0),
        RightHand = new(new(0, -.02f, 0), new(0, 0, 1), new(0, -1, 0)), Solid = [new(new(-.05f, -.025f, -.035f), new(.05f, .03f, .035f))],
        Sounds = new()
        {
            Use = Blows.Metal("cartridges", 3200, .08f, .3f), Hit = Blows.Soft("box of cartridges", 700, .3f), Draw = Blows.Soft("box of cartridges", 900, .1f),
            Keep = Blows.Metal("cartridges kept", 3600, .06f, .2f)
        },
        Shape = box =>
        {
            Finish card = Finish.Plastic(print, .08f), brass = Finish.Brass;
            var body = box.Piece("Box", card);
            body.Add(card, Block(default, new(.1f, .046f, .07f), .002f));
            body.Carve(card, Block(new(0, .018f, 0), new(.094f, .03f, .064f), .001f));
            // its flap stands open
            body.Add(card, Block(new(0, .034f, .0355f), new(.1f, .028f, .0016f), .0005f));
            var rows = box.Piece("Cartridges", brass);
            int wide = (int)(.092f / (thick * 2.2f)), deep = (int)(.062f / (thick * 2.2f));
            for (int x = 0; x < wide; x++)
                for (int z = 0; z < deep; z++)
                {
                    Vector3 foot = new((x - (wide - 1) / 2f) * thick * 2.2f, 0, (z - (deep - 1) / 2f) * thick * 2.2f);
                    rows.Add(brass, Cone(foot, foot + new Vector3(0, .018f, 0), thick, thick, .0006f));
                }
        },
    };
}
