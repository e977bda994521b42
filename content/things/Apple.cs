using static Engine.Shape;

namespace HollowHunt;

public static class Apple
{
    public static readonly Thing Thing = new("Apple")
    {
        Description = "From the tree behind the house. Nobody else has been there for a while.",
        Weight = .2f, Scale = .09f,
        RightHand = new(new(0, -.034f, 0), new(0, 0, 1), new(0, -1, 0)),
        Solid = [new(new(-.03f, -.036f, -.03f), new(.03f, .034f, .03f))],
        Portrait = new(24, -20, 0),
        Sounds = new()
        {
            Use = Blows.Wood("apple", 900, .35f), Hit = Blows.Soft("apple", 260, .3f), Draw = Blows.Soft("apple", 400, .15f),
            Keep = Blows.Soft("apple", 300, .15f)
        },
        Shape = apple =>
        {
            Finish skin = Finish.Plastic(new(.5f, .03f, .035f), .55f), stalk = Finish.Wood(new(.28f, .18f, .1f), .1f);
            var flesh = apple.Piece("Flesh", skin);
            Clay red = skin.Clay with { Blend = .02f, Spots = new(.6f, .13f, .06f, .35f), SpotSize = .012f, Tip = new(.5f, .42f, .12f, .2f) };
            for (int i = 0; i < 5; i++)
            {
                // It is five-cornered from below, as all its kind are.
                var (x, z) = MathF.SinCos(i * MathF.Tau / 5);
                flesh.Add(red, Ball(new(x * .0085f, -.002f, z * .0085f), new Vector3(.0295f, .034f, .0295f)));
            }
            flesh.Carve(red with { Color = new(.5f, .46f, .14f), Blend = .012f }, Ball(new(0, .042f, 0), .0125f));
            flesh.Carve(red with { Color = new(.32f, .22f, .1f), Blend = .01f }, Ball(new(0, -.042f, 0), .008f));
            apple.Piece("Stalk", stalk)
                .Add(stalk.Clay with { Blend = .002f }, Strand([new(0, .024f, 0), new(.001f, .036f, .001f), new(.005f, .046f, .002f)], .0014f, .002f));
        },
    };
}
