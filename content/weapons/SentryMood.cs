/*
 * Turns the state of a sentry gun into light and sound. In each frame OnFrame reads the turret and
 * the senses, picks one mood, has Say play the sound of a change and Shine set lens, lamp, beam
 * and cone, and lets the motor hum as fast as the head turns. SwitchOffOrOn pauses the gun or
 * wakes it, and Break, which the gun's death calls, puts out its lights. The fields have to be
 * filled before the start; SentryGun does so.
 */
namespace HollowHunt;

/// <summary>Tells from afar whose side a sentry gun is on, and from close by what it has noticed. Somebody can switch it off.</summary>
public class SentryMood : Behaviour
{
    enum Mood { Off, Hacked, Looks, Wonders, Hunts }

    static readonly Color foe = new(1, .42f, .06f), alarm = new(1, .05f, .02f), friend = new(.1f, .45f, 1), helps = new(.3f, .9f, 1);

    /// <summary>Degrees that its head hangs down when it is off.</summary>
    const float Hangs = 32;

    public AITurret turret;
    public manageAITarget finds;
    public simpleWeaponSystem fires;
    public Light lamp;
    public LensFlare glare;
    public Material glass;
    public fieldOfViewMeshSystem cone;
    /// <summary>A thin beam to whom it aims at.</summary>
    public SceneObject sight;
    public SoundSource voice, motor;

    Mood mood = Mood.Looks;
    bool wasFriend, isOff;
    Vector3 facing;

    /// <summary>Each side finds its enemies where the other's people are.</summary>
    internal static int LayerOf(bool isFriend) => isFriend ? GameLayers.Characters : GameLayers.Hunters;

    public bool IsFriend => Get<characterFactionManager>().factionName == Factions.FriendlySentries;

    protected override void OnStart()
    {
        // Taken over silently, or a gun that starts as a friend would play the sound for changing
        // sides in its first frame.
        wasFriend = IsFriend;
        // each has a lens of its own
        glass = new(glass);
        foreach (var part in SceneObject.GetAllBelow<MeshRenderer>())
            if (part.Material is { Shader: { } shader } && shader == Shader.Unlit && part.SceneObject.Name is "Lens" or "Ring") part.Material = glass;
        sight.Active = false;
    }

    protected override void OnFrame()
    {
        if (turret.dead) return;

        // The first that holds wins: a gun that is off counts as Off even while it has somebody in
        // sight.
        var now = isOff ? Mood.Off : finds.hacking ? Mood.Hacked : finds.onSpotted || turret.controlOverriden ? Mood.Hunts
            : finds.checkingThreat ? Mood.Wonders : Mood.Looks;
        // A change of sides, as after a hack, moves the gun to the other layer; its sound replaces
        // that of a new mood in this frame.
        if (IsFriend != wasFriend)
        {
            wasFriend = IsFriend;
            SceneObject.Layer = LayerOf(wasFriend);
            voice.PlayOnce(Sentries.Agrees);
        }
        else if (now != mood) Say(now);
        mood = now;
        Shine();

        // Degrees a second, or 0 in the first frame and while time stands still, where it would
        // divide by zero. At 60 the volume heads for 1 and the pitch is .85 + .375 = 1.225.
        float turned = facing == default || Time.FrameTime <= 0 ? 0 : Vector3.Angle(facing, turret.head.Forward) / Time.FrameTime;
        facing = turret.head.Forward;
        motor.Volume = Maths.Lerp(motor.Volume, Math.Clamp(turned / 60, 0, 1), Maths.Approach(10, Time.FrameTime));
        motor.Pitch = Math.Clamp(.85f + turned / 160, .85f, 1.6f);
        if (isOff) turret.head.LocalRotation = Quaternion.Blend(turret.head.LocalRotation, Quaternion.Euler(Hangs, 0, 0), Maths.Approach(3, Time.FrameTime));
    }

    void Say(Mood next)
    {
        // mood is still the old one here, so Say has to run before OnFrame overwrites it; that is
        // how the end of a hunt is told from the end of a suspicion, which stays silent.
        if (next == Mood.Hunts) voice.PlayOnce(Sentries.Finds);
        else if (next == Mood.Wonders) voice.PlayOnce(Sentries.Wonders);
        else if (mood == Mood.Hunts && next == Mood.Looks) voice.PlayOnce(Sentries.Calms);
    }

    void Shine()
    {
        var color = mood == Mood.Hunts ? wasFriend ? helps : alarm : wasFriend ? friend : foe;
        // it blinks while it isn't sure, and breathes while it loads
        float strength = mood switch
        {
            Mood.Off => 0,
            Mood.Hacked => .25f,
            Mood.Wonders => Time.Now % .24f < .12f ? 1.2f : .2f,
            Mood.Hunts => fires.reloading ? .35f + .25f * MathF.Sin(Time.Now * 9) : 1.5f,
            _ => .85f + .15f * MathF.Sin(Time.Now * 2.2f),
        };
        glass.Glow = color * (1.5f * strength);
        (lamp.Color, lamp.Enabled) = (color, strength > 0);
        lamp.Intensity = 7 * strength;
        (glare.Color, glare.Strength) = (color, .7f * strength);
        sight.Active = mood == Mood.Hunts;
        cone.setMaterialColor(color.WithAlpha(mood is Mood.Off or Mood.Hacked ? 0 : mood == Mood.Hunts ? .3f : .2f));
    }

    /// <summary>Whoever does it is safe from it, and can't count on it.</summary>
    public void SwitchOffOrOn()
    {
        if (turret.dead) return;

        isOff = !isOff;
        turret.stopOverride();
        finds.pauseAI(isOff);
        turret.deactivateCurrentWeapon();
        // With the turret disabled, OnFrame can let the head hang without its being turned back.
        turret.Enabled = !isOff;
        voice.PlayOnce(isOff ? Sentries.GoesOff : Sentries.Calms);
    }

    public void Break()
    {
        sight.Active = false;
        (lamp.Enabled, glare.Enabled) = (false, false);
        cone.SceneObject.Active = false;
        motor.Stop();
        voice.PlayOnce(Rotors.Breaks);
        Effects.Show(Effects.SmallExplosion, Transform.Position + Vector3.Up, Vector3.Up);
    }
}
