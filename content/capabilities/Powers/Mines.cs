/*
 * Lays a mine and sets it off with the same key. MineLayer.Press looks at whether a mine is
 * current: if not, placeNewMine raises the event that Make tied to Lay, which checks ground and
 * energy, clones the shared Mine and makes it current. If there is one, activateCurrentMine is
 * called, and the mine's own event leads to MineLook.Explode. MineHint shows the player which of
 * the two comes next.
 */
namespace HollowHunt;

/// <summary>One press lays it, the next sets it off.</summary>
static class Mines
{
    internal static readonly Color Amber = new(2.6f, 1.1f, .2f);

    /// <summary>Metres that it reaches, as far as its ring shows.</summary>
    internal const float Reach = 4;

    public static readonly Ability Ability = new("Mine", new Sigil().Line((-.6f, -.4f), (.6f, -.4f), (.4f, -.05f), (-.4f, -.05f), (-.6f, -.4f)).Dot(0, .2f)
        .Arc(0, .2f, .5f, 40, 140), Make)
    {
        Says = "Press to lay it, press again to set it off", Gesture = Clips.PressDown
    };

    static customAbilitySystem Make(playerComponentsManager character)
    {
        manualDetonationMineSystem mines = new() { minDelayToActivateMine = .4f };
        MineLayer hand = new() { mines = mines };
        // Press asks mines for a new mine and mines calls back to Lay, so without this line a
        // press would put nothing down.
        mines.eventToPlaceNewMine.Add(hand.Lay);
        character.Add(mines);
        character.SceneObject.Add(hand);
        return new() { useInputOnPressDown = true, useEventOnPressDown = true, eventOnPressDown = new() { hand.Press }, energyAmountUsed = MineLayer.Cost };
    }

    /// <summary>
    /// Must stay below Amber, which MakeMine reads while the static fields are being set.
    /// </summary>
    internal static readonly SceneObject Mine = MakeMine();

    static SceneObject MakeMine()
    {
        MeshBuilder shape = new();
        shape.Cylinder(default, new(0, .05f, 0), .16f, .13f, 20).Cylinder(new(0, .05f, 0), new(0, .065f, 0), .07f, .06f, 14);
        Light light = new() { Color = new(1, .55f, .15f), Intensity = 0, Range = 3 };
        var ring = Glints.Ring(Amber * .5f, Reach, .025f);
        // Tipped by 90 degrees to lie flat, and 3 centimetres up so that the ground does not
        // swallow it.
        ring.Transform.SetLocalPose(new(0, .03f, 0), Quaternion.Euler(-90, 0, 0));
        manualDetonationMineObject mine = new();
        MineLook look = new() { mine = mine, lamp = light, ring = ring };
        mine.eventToActivateMine.Add(look.Explode);
        return new("Mine")
        {
            mine, look, new MeshRenderer { Mesh = shape.Build("Mine"), Material = Stuffs.Iron }, ring,
            new SceneObject("Lamp") { Position = new(0, .09f, 0), Parts = [light, Glints.Ball(Amber, .025f)] }
        };
    }

    internal static readonly Sound
        Laid = new("mine laid", () => Wave.Noise(.25f, 171).Band(900, 3).Struck(.05f).With(Wave.Tone(.25f, 95).Struck(.1f), .8f)
            .With(Wave.Tone(.25f, 1320).Struck(.05f), .4f, .12f)
            .Loud(-22).Samples),
        Beep = new("mine", () => Wave.Tone(.09f, 1480).Swell(.005f, .05f).Loud(-33).Samples);
}

/// <summary>Lays mines at his feet, a step ahead.</summary>
public class MineLayer : Behaviour
{
    const float Ahead = .9f, Down = 2.5f;
    /// <summary>Only as it is laid.</summary>
    internal const float Cost = 25;

    public manualDetonationMineSystem mines;

    public void Press()
    {
        if (mines.currentManualDetonationMineObject != null) mines.activateCurrentMine();
        else mines.placeNewMine();
    }

    public void Lay()
    {
        var from = Transform.Position + Transform.Up;
        // Before a wall it goes to six tenths of the way: a wall at .5 metres puts it .3 ahead,
        // and not inside the stone.
        float far = Physics.Ray(from, Transform.Forward, out var wall, Ahead, GameLayers.Ground, triggers: false) ? wall.Distance * .6f : Ahead;
        // The ray starts one unit above his feet, so ground down to 1.5 below them will do. Ground
        // is tested before energy, and a refusal costs nothing.
        if (!Physics.Ray(from + Transform.Forward * far, -Transform.Up, out var ground, Down, GameLayers.Ground,
            triggers: false)) Get<playerAbilitiesSystem>().eventOnRefused.Call("There is no ground for it");
        else if (Get<otherPowers>() is not { } powers) Lay(ground);
        else if (!powers.infinitePower && powers.getCurrentEnergyAmount() < Cost) Get<playerAbilitiesSystem>().eventOnRefused.Call("Not enough energy");
        else
        {
            // Paid here, after both tests and just before it is laid. A character without
            // otherPowers lays it free, and infinitePower skips the test of what is left.
            powers.usePowerBar(Cost);
            Lay(ground);
        }
    }

    void Lay(in Hit ground)
    {
        // Forward is flattened onto the slope and the ground's normal is up, so it lies flush on a
        // ramp.
        var mine = Mines.Mine.Clone(ground.Point, Quaternion.Look(Transform.Forward.OnPlane(ground.Normal), ground.Normal));
        // on a lift it goes along
        if (ground.Body != null) mine.Transform.SetParent(ground.Transform);
        // From now on the next press finds a current mine and sets it off.
        mines.setCurrentMine(mine);
        Sounds.PlayAt(Mines.Laid, ground.Point);
    }
}

/// <summary>Blinks, and shows how far it will reach.</summary>
public class MineLook : Behaviour
{
    const float Every = 1.1f, Hurts = 70, Push = 8;

    public manualDetonationMineObject mine;
    public Light lamp;
    public SceneObject ring;

    float next;
    bool gone;

    protected override void OnFrame()
    {
        if (Time.Now > next)
        {
            next = Time.Now + Every;
            Sounds.PlayAt(Mines.Beep, Transform.Position, nearDistance: 1, farDistance: 14);
        }
        // The time since the last blink, faded: 1 at the blink, .25 after about .28 seconds. So
        // the ring shows for the first quarter of each 1.1 seconds.
        float glow = MathF.Exp((Time.Now - next + Every) * -5);
        lamp.Intensity = 6 * glow;
        ring.Active = glow > .25f;
    }

    /// <summary>
    /// However the mine goes, its system is told through removeMine.
    /// </summary>
    protected override void OnDestroy() => mine.removeMine();

    public void Explode()
    {
        if (gone) return;

        // Set before the blast, so that a second call, even one made during it, does nothing.
        gone = true;
        // The owner is null if the mine has no system.
        var owner = mine.mainManualDetonationMineSystem?.SceneObject;
        var middle = Transform.Position + Transform.Up * .1f;
        Effects.Show(Effects.Explosion, middle, Transform.Up);
        Sounds.PlayAt(Impacts.Explosion, middle, nearDistance: 8, farDistance: 220);
        // The reach is the same number that draws the ring and that MineHint compares with.
        // HurtsOwner is on, so whoever laid it should stand clear.
        applyDamage.Explode(new(middle, Mines.Reach, new(Hurts, default, middle, owner, SceneObject))
        {
            Reaches = Firearm.Targets, HurtsOwner = true, PushesCharacters = true, Force = Push, ForceMode = ForceMode.VelocityChange,
        });
        SceneObject.Destroy();
    }
}

/// <summary>Says that the next press sets off what lies there, and whom that would meet.</summary>
public class MineHint : Behaviour
{
    internal const string Safe = "Set off the mine", Near = "Set off the mine: you stand in its reach";

    public manualDetonationMineSystem mines;
    public SceneObject hint;

    protected override void OnFrame()
    {
        // The name must match the one given to Mines.Ability. A mine already destroyed counts as
        // none, even if the field still holds it.
        bool lies = mines is { currentMine: { IsDestroyed: false } }
            && mines.Get<playerAbilitiesSystem>() is { currentAbilityName: "Mine", abilitiesModeActive: true };
        hint.Active = lies;
        // Returns before currentMine is read below, where it might be null.
        if (!lies) return;

        // Measured from his feet to the mine: at 3.9 metres he is warned, at 4 no longer.
        bool isNear = Vector3.Distance(mines.Transform.Position, mines.currentMine.Transform.Position) < Mines.Reach;
        hint.Get<KeyTip>().Words.Text = isNear ? Near : Safe;
    }
}
