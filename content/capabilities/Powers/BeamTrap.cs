/*
 * Makes a trap that is thrown at a wall and holds, one at a time, the characters who cross its
 * beam. MakeTrap builds the projectile from a mine, a dark beam and a SnareOfLight that joins
 * them. When the mine sticks, its event calls Wake, which lights the beam and tries to hold what
 * was hit. After that OnFrame casts a ray along the beam, Hold freezes a character it meets, and
 * LetGo frees him and reports a contact to the mine.
 */
namespace HollowHunt;

/// <summary>Sticks to a wall, and its beam holds whoever walks into it.</summary>
static class BeamTrap
{
    /// <summary>Those whom it holds until it has burnt out.</summary>
    const int Victims = 4;

    /// <summary>It goes through whoever threw it, and his friends.</summary>
    internal const int Catches = GameLayers.Ground | 1 << GameLayers.Hunters;

    /// <summary>
    /// Has to stand above Trap: static fields are set from top to bottom, and MakeTrap reads this
    /// one while Trap is being set.
    /// </summary>
    static readonly Color violet = new(2.6f, .5f, 2.9f);

    public static readonly Power Power = new("Beam trap", new Sigil().Line((-.7f, -.55f), (-.7f, .55f)).Dot(-.5f, 0, .16f).Line((-.3f, 0), (.75f, 0))
        .Line((.45f, .5f), (.45f, .2f)).Line((.45f, -.2f), (.45f, -.5f)), static (_, power) =>
    {
        // Trap and thrown are set after Power, so this setup may only run once the class has been
        // initialised. Run from the constructor of Power, it would hand over null.
        power.projectile = Trap;
        power.amountPowerNeeded = 18;
        power.fireRate = .7f;
        power.projectileWithAbility = power.adhereToSurface = true;
        power.projectileSpeed = 32;
        (power.useDisableTimer, power.noImpactDisableTimer) = (true, 2);
        power.scorchRayCastDistance = 1;
        power.shootSoundEffect = thrown;
    }) { Says = "It sticks to a wall, and its beam holds whoever walks into it" };

    static readonly Sound
        thrown = new("beam trap thrown", 3, i => Wave.Noise(.3f, 610 + i).Band(t => 900 + 3200 * t, 3).Struck(.12f)
            .With(Wave.Tone(.3f, 330 + 20 * i).Struck(.1f), .5f).Loud(-23).Samples);

    internal static readonly Sound
        Wakes = new("beam trap wakes", () => Wave.Noise(.5f, 615).Band(700, 2).Struck(.03f).With(Wave.Tone(.5f, t => 300 + 900 * t).Swell(.12f, .3f), .5f)
            .Loud(-21).Samples),
        Holds = new("beam trap holds", 3, i => Wave.Tone(.7f, t => 980 + 60 * i - 700 * t).Struck(.35f)
            .With(Wave.Noise(.7f, 617 + i).Band(2600, 2).Struck(.2f), .6f).Loud(-18).Samples);

    static readonly SceneObject Trap = MakeTrap();

    static SceneObject MakeTrap()
    {
        laserMine mine = new()
        {
            abilityFunctionName = nameof(laserMine.checkObjectDetected), numberOfContactsToDisable = Victims, disableProjectileMeshOnImpact = false
        };
        Light light = new() { Color = new(.9f, .3f, 1), Intensity = 3, Range = 3 };
        // One object in two roles: a child of the beam, so that it goes dark with it, and the
        // hitParticles of the laser.
        SceneObject sparks = new("Sparks") { Glints.Ball(violet, .03f), new Light { Color = light.Color, Intensity = 2, Range = 2 } };
        enemyLaser burns = new()
        {
            layer = Catches, useDamageRate = true, damageRate = .5f, laserDamage = 6, damageCanBeBlocked = false, maxWidth = .022f, minWidth = .5f,
            pulseSpeed = 2.5f, hitParticles = sparks,
        };
        SceneObject beam = new("Beam") { new LineRenderer { Material = new(Shader.Glowing) { Color = violet } }, burns, sparks };
        // The laser hangs on the beam as well, so both stay off in flight, until Wake.
        beam.Active = false;
        SnareOfLight snare = new() { mine = mine, burns = burns, beam = beam };
        mine.useEventOnAdhereToSurface = true;
        mine.eventOnAdhereToSurface.Add(snare.Wake);
        return new("Beam trap")
        {
            mine, snare,
            new SceneObject("Shell")
            {
                new MeshRenderer
                {
                    Mesh = new MeshBuilder().Cylinder(new(0, 0, -.03f), new(0, 0, .03f), .07f, .05f, 6).Cylinder(new(0, 0, .03f), new(0, 0, .06f), .022f, .018f,
                        12).Build("Beam trap"), Material = Stuffs.Iron
                },
                Glints.Ball(violet, .018f), light, Glints.Trail(violet * .6f, .08f, .12f)
            },
            beam,
        };
    }
}

/// <summary>Lights the beam once the trap has landed, and holds whoever comes into it; then it has to gather strength again.</summary>
public class SnareOfLight : Behaviour
{
    /// <summary>Seconds that somebody is held, and those without a beam.</summary>
    const float Holds = 2.5f, Rests = 1.5f;

    public laserMine mine;
    public enemyLaser burns;
    public SceneObject beam;

    characterPropertiesSystem held;
    float since;
    bool landed;

    public void Wake(SceneObject met)
    {
        // it lies on its surface
        Transform.Rotation = Quaternion.Look(Transform.Up, Transform.Forward);
        // The prefab knows no thrower; only this throw tells whose laser it is.
        burns.owner = mine.currentProjectileInfo.owner;
        landed = beam.Active = true;
        Sounds.PlayAt(BeamTrap.Wakes, Transform.Position, nearDistance: 2, farDistance: 30);
        // whoever it sticks to is the first
        Hold(met, Transform.Position);
    }

    protected override void OnFrame()
    {
        if (!landed) return;

        if (held is not null && Time.Now > since + Holds) LetGo();
        // The pause is counted from the catch, not from the release. Caught at 10 s, somebody is
        // free just after 12.5, and the beam stays dark until 14, which is since + 2.5 + 1.5.
        beam.Active = held is not null || Time.Now > since + Holds + Rests;
        if (held is not null || !beam.Active || !mine.projectilePaused) return;

        var from = beam.Transform;
        // Ground is in the mask so that a wall ends the beam: the ray then returns the wall, Hold
        // finds no character in it, and nobody behind it is caught.
        if (Physics.Ray(from.Position, from.Forward, out var hit, laserDevice.Farthest, BeamTrap.Catches, triggers: false)) Hold(hit.SceneObject, hit.Point);
    }

    void Hold(SceneObject met, Vector3 place)
    {
        // What was hit is traced to its character first. Whatever has none leaves held and since
        // untouched and makes no sound.
        if (applyDamage.getCharacterOrVehicle(met)?.Get<playerComponentsManager>()?.mainCharacterPropertiesSystem is not { } victim) return;

        (held, since) = (victim, Time.Now);
        held.activateStateAffected(CharacterTemplate.HeldFast);
        Sounds.PlayAt(BeamTrap.Holds, place, nearDistance: 2, farDistance: 40);
    }

    protected override void OnDisable()
    {
        // A trap that vanishes early frees its victim, who would stay frozen otherwise.
        if (held is not null) LetGo();
        landed = beam.Active = false;
    }

    void LetGo()
    {
        if (held != null) held.deactivateStateAffected(CharacterTemplate.HeldFast);
        // Cleared before the contact is counted: if that count switches the trap off, OnDisable
        // finds nobody held and doesn't let go a second time.
        held = null;
        mine.increaseNumberOfContacts();
    }
}
