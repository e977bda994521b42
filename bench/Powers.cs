namespace HollowHunt.Bench;

/// <summary>What powers cost beside those who use them.</summary>
class Powers : Room
{
    const int Hands = 10, Beams = 20;

    readonly List<otherPowers> hands = [];

    public override void Measure()
    {
        Scenes.Current.Add(new("Surfaces") { ImpactSurfaces.Manager() });
        Scenes.Current.Add(new("Ground") { Position = new(0, -.5f, 0), Scale = new(300, 1, 300), Parts = [new BoxCollider()] });
        Scenes.Current.Add(new("Wall") { Position = new(0, 2, 60), Scale = new(300, 4, 1), Parts = [new BoxCollider(), ImpactSurfaces.Of(Stuffing.Concrete)] });
        for (int i = 0; i < Hands; i++)
        {
            var one = Adept.Make(Survivor.Creature, new((i - Hands / 2) * 2, 0, 0), new(0, 0, -100));
            Scenes.Current.Add(one);
            hands.Add(one.Get<otherPowers>());
        }
        for (int i = 0; i < 60; i++) GameLoop.Frame(1 / 60f);
        double alone = Enumerable.Range(0, 200).Select(_ => Milliseconds(static () => GameLoop.Frame(1 / 60f))).Order().ElementAt(100);
        double usual = Enumerable.Range(0, 200).Select(_ => Bytes(static () => GameLoop.Frame(1 / 60f))).Order().ElementAt(100);

        // each fires a hundred times in ten seconds, and a bolt is on its way for one
        foreach (var hand in hands)
        {
            var power = hand.currentPower;
            hand.infinitePower = true;
            power.fireRate = .1f;
            power.projectileSpeed = 55;
            power.useDisableTimer = false;
        }
        for (int i = 0; i < Beams; i++)
            Scenes.Current.Add(new("Beam")
            {
                Position = new(i - Beams / 2, 1.5f, 2),
                Parts = [new LineRenderer(), new simpleLaser { layer = Firearm.Targets, laserCanBeUsed = true, maxWidth = .03f }]
            });
        for (int i = 0; i < 120; i++) Fire();
        int flying = Scenes.FindAll<projectileSystem>().Count(bolt => !bolt.projectileUsed);
        Measure($"{flying} bolts of powers in the air and {Beams} beams, more than without", 2, "ms", () => Milliseconds(Fire) - alone);
        Measure("what they allocate", 0, "bytes", () => Bytes(Fire) - usual);
        foreach (var root in Scenes.Current.RootObjects.ToArray()) root.DestroyNow();
    }

    void Fire()
    {
        foreach (var hand in hands) hand.shootPowerExternally();
        GameLoop.Frame(1 / 60f);
    }
}
