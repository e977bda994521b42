/*
 * Fences in a yard with walls for cover, two hostile guns, a friendly one near the entrance and a
 * desk at the far end. The guns come from templates given to Restocked. The desk's device calls
 * Throw on a MainSwitch that stands apart from it in the middle of the yard, and Throw looks up
 * the guns in the scene and switches those within reach.
 */
namespace HollowHunt;

/// <summary>Walls to sneak along, guns that see whoever comes out from behind them, and at the far end the switch that puts them to sleep.</summary>
sealed class ForbiddenGround : Exhibit
{
    const float Wide = 18, Deep = 25, High = 2.3f;

    static readonly Material boards = new() { Surface = SurfaceKind.Planks, Color = new(.44f, .4f, .34f), Wear = .6f },
        concrete = new() { Surface = SurfaceKind.Concrete, Color = new(.6f, .58f, .54f), Size = 1.6f, Wear = .6f };

    public static readonly SceneRecipe Recipe = new("Sentry guns",
        () => Yard.Build(new ForbiddenGround(), new CloseCombat(), new FireWeapons(), new Carrying(), new RemoteControl()));

    public override string Name => "Forbidden ground";
    public override string Hint => "Get to the switch unseen, or hack a gun from behind";

    public override Corner Corner => new(Wide, Deep, at =>
    {
        // The front is closed from 1.5 to 8.9 on both sides, which leaves an entrance 3 wide. The
        // first wall behind it is 5 wide and covers it.
        const float half = Wide / 2 - .1f, gate = 1.5f;
        foreach (int side in (int[])[-1, 1])
        {
            at.Block(boards, new(side * half, High / 2, Deep / 2), new(.14f, High, Deep), Ground.Wood);
            at.Block(boards, new(side * (gate + (half - gate) / 2), High / 2, .1f), new(half - gate, High, .14f), Ground.Wood);
        }
        at.Block(boards, new(0, High / 2, Deep), new(half * 2, High, .14f), Ground.Wood);

        // nobody is shot at from the avenue
        foreach (var (x, z, width) in new[]
        {
            (0, 3.2f, 5f), (-5.6f, 6.6f, 4), (3.6f, 8.2f, 4.4f), (-1.4f, 11.4f, 3.2f), (6.4f, 12.6f, 2.6f), (-5.8f, 16, 3), (1.2f, 17.2f, 3.4f)
        })
            at.Block(concrete, new(x, 1, z), new(width, 2, .4f));
        // a corner to breathe in before the last stretch
        at.Block(concrete, new(-.7f, 1, 16.1f), new(.4f, 2, 2.6f));

        var foe = RemoteSentry.Give(SentryGun.Make());
        // One template serves both hostile guns; place and heading belong to the object that holds
        // it, not to the gun.
        foreach (var (place, heading) in new[] { (new Vector3(-4.6f, 0, 12.6f), 200f), (new(5.2f, 0, 18.6f), 90) })
            at.Put(new("Place of a gun") { Position = place, Angles = new(0, heading, 0), Parts = [new Restocked { template = foe }] });
        var friend = RemoteSentry.Give(SentryGun.MakeFriend());
        at.Put(new("Place of a friend") { Position = new(-3.2f, 0, 1.4f), Parts = [new Restocked { template = friend }] });

        // The key's name is asked from Carrying, so the sign doesn't have to repeat it.
        at.At(-3.2f, 0, 1.6f)
            .Says("The blue gun", "It is on your side: press -ACTION NAME- and carry it where you need it.", 1.5f, 0, new Carrying().Keys[0].Name);

        var desk = at.At(0, 0, Deep - .5f);
        desk.Block(Stuffs.Steel, new(0, .5f, .1f), new(.9f, 1, .5f), Ground.Metal).Box(Stuffs.Dark, new(0, 1.02f, .05f), new(.7f, .05f, .34f))
            .Ball(Stuffs.Glow(new(1.6f, .3f, .1f)), new(0, 1.07f, .03f), new(.13f, .1f, .13f), 10);
        MainSwitch everything = new();
        // It stands in the middle, not at the desk, because Throw measures from here. The farthest
        // corner is about 15.4 away, so a reach of 16 covers the whole yard.
        at.Put(new("Main switch") { Position = new(0, 1, Deep / 2), Parts = [everything] });
        desk.Device("Main switch", "Put the guns to sleep, or wake them", null, null, everything.Throw);
        at.Prepare(Sentries.All);
    });
}

/// <summary>Switches all guns around it.</summary>
public class MainSwitch : Behaviour
{
    const float Reach = 16;

    public void Throw()
    {
        // The guns are looked up anew at each throw, so one that was restocked since counts too,
        // and one carried out of reach doesn't. Each is switched by itself; no common state is
        // kept here.
        foreach (var gun in Scenes.FindAll<SentryMood>())
            if (Vector3.Distance(gun.Transform.Position, Transform.Position) < Reach) gun.SwitchOffOrOn();
    }
}
