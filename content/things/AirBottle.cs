using static Engine.Shape;

namespace HollowHunt;

public static class AirBottle
{
    public static readonly Thing Thing = Bottle("Air Bottle", "Somebody left it here for whoever stays down too long.", new(.75f, .5f, .06f));

    /// <summary>What jets burn.</summary>
    public static readonly Thing Fuel = Bottle("Jet Fuel", "Keep it away from your face, your clothes and the furniture.", new(.62f, .09f, .06f));

    static Thing Bottle(string name, string description, Color paint) => new(name)
    {
        Description = description, Weight = 3, Scale = .4f, Portrait = new(10, -40, 0), Solid = [new(new(-.08f, 0, -.08f), new(.08f, .48f, .08f))],
        RightHand = new(new(0, .45f, 0), new(0, 0, 1), new(0, 1, 0)),
        Sounds = new()
        {
            Use = Blows.Metal("air bottle opened", 980, .2f, .4f), Hit = Blows.Metal("air bottle", 620, .5f), Draw = Blows.Metal("air bottle", 700, .1f, .3f),
            Keep = Blows.Metal("air bottle", 540, .4f, .6f)
        },
        Shape = bottle =>
        {
            Finish color = Finish.Painted(paint), steel = Finish.Steel;
            bottle.Piece("Flask", color).Add(color, Limb(new(0, .085f, 0), new(0, .32f, 0), .078f, .078f));
            var valve = bottle.Piece("Valve", steel);
            valve.Add(steel, Cone(new(0, .39f, 0), new(0, .45f, 0), .022f, .018f, .004f), Limb(new(-.05f, .45f, 0), new(.05f, .45f, 0), .012f, .012f),
                Ring(new(0, .1f, 0), .08f, .007f), Ring(new(0, .3f, 0), .08f, .007f));
        },
    };
}
