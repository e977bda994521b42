namespace HollowHunt;

/// <summary>A light over the ground: whoever walks into it has powers without end for a while.</summary>
static class Plenty
{
    /// <summary>Of the general powers that a character has.</summary>
    const string Name = "Plenty";

    static readonly Color gold = new(2, 1.7f, .7f);

    /// <summary>Lets a character have it.</summary>
    public static void Give(playerComponentsManager character)
    {
        SceneObject glow = new("Plenty") { Position = new(0, 1.1f, 0), Parts = [new Light { Color = new(1, .85f, .4f), Intensity = 4, Range = 5 }] };
        glow.Active = false;
        character.SceneObject.Add(glow);
        Overflow flows = new() { glow = glow };
        character.Add(flows);
        character.SceneObject.Add(new powersAndAbilitiesSystem
        {
            powerInfoList = [new() { Name = Name, eventToEnable = { flows.Begin }, eventToDisable = { flows.End } }]
        });
    }

    public static void Lie(Site at)
    {
        at.Tube(Stuffs.Stone, default, new(0, .18f, 0), .5f, .42f, 24).Solid(new(0, .09f, 0), new(.8f, .18f, .8f));
        SceneObject light = new("Plenty")
        {
            new pickUpObject { amount = 1, pickUpSound = Taken }, new powerPickup { powerName = Name, useCustomPickupMessage = false },
            new SphereCollider { Radius = .8f, IsTrigger = true }, Glints.Ball(gold, .13f), Glints.Ring(gold * .7f, .3f, .015f, gaps: 3), new Hovers(),
            new SceneObject("Glow") { new Light { Color = new(1, .85f, .4f), Intensity = 3, Range = 4 } }
        };
        at.Put(new("Place of plenty") { Position = new(0, 1.15f, 0), Parts = [new Restocked { template = light }] });
    }

    internal static readonly Spray Motes = Glints.Motes("Motes of plenty", gold * .6f, speed: .8f, life: .9f, rise: .3f);

    static readonly Sound Taken = new("plenty", () => Wave.Tone(1.4f, 392).Struck(1).With(Wave.Tone(1.4f, 523.3f).Struck(1), .8f, .07f)
        .With(Wave.Tone(1.4f, 784).Struck(.9f), .6f, .14f).InRoom(.2f, .8f).Loud(-20).Samples);
}

/// <summary>Turns and breathes.</summary>
public class Hovers : Behaviour
{
    protected override void OnFrame()
    {
        Transform.Rotation = Quaternion.Euler(20, Time.Now * 70 % 360, 0);
        Transform.LocalScale = new(1 + .08f * MathF.Sin(Time.Now * 2.4f));
    }
}

/// <summary>Nothing costs him energy, until it is over or he dies.</summary>
public class Overflow : Behaviour
{
    const float Lasts = 15, ASecond = 14;

    public otherPowers powers;
    public playerAbilitiesSystem abilities;
    public SceneObject glow;

    float left, due;

    public void Begin()
    {
        left = Lasts;
        Turn(true);
        powers.setPowerAmountOnMaxValue();
    }

    public void End()
    {
        left = 0;
        Turn(false);
    }

    void Turn(bool state) => powers.infinitePower = abilities.ignoreUseOfEnergy = glow.Active = state;

    protected override void OnDisable()
    {
        if (left > 0) End();
    }

    protected override void OnFrame()
    {
        if (left <= 0) return;

        left -= Time.FrameTime;
        if (left <= 0 || abilities.mainPlayerController.isDead) End();
        for (due += ASecond * Time.FrameTime; due >= 1; due--)
        {
            var beside = Chance.InCircle * .45f;
            Plenty.Motes.Throw(1, Transform.ToWorldPoint(new(beside.X, Chance.Range(.1f, 1.6f), beside.Y)), Quaternion.Identity);
        }
    }
}
