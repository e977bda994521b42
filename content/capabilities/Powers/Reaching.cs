namespace HollowHunt;

/// <summary>The hand of a power that takes hold of what one looks at. A line shows what that would be, and nothing is paid for nothing.</summary>
public abstract class Reaching : Behaviour
{
    const float Line = .018f;

    public otherPowers powers;
    /// <summary>While this one is chosen.</summary>
    public string power;
    public Color color;

    playerController who;
    outlineObjectSystem marked;

    /// <summary>Gives a power to it: firing calls it.</summary>
    internal static T Give<T>(playerComponentsManager character, otherPowers.Powers power, T hand, Color color, float costs) where T : Reaching
    {
        (hand.power, hand.color) = (power.Name, color);
        power.useEventToCall = true;
        power.amountPowerNeeded = costs;
        power.useRecoil = true;
        power.eventToCall.Add(hand.Begin);
        Light light = new() { Color = color * .4f, Intensity = 9, Range = 3.5f, Enabled = false };
        character.mainOtherPowers.shootsettings.shootZone.SceneObject.Add(new SceneObject("Light of a hand") { light });
        power.useMuzzleFlash = true;
        (power.muzzleFlahsLight, power.muzzleFlahsDuration) = (light, .18f);
        return character.Add(hand);
    }

    protected override void OnStart() => who = Get<playerController>();

    protected override void OnFrame() => Mark(powers is { powersModeActive: true } && powers.currentPowerName == power && !who.isDead ? Target() : null);
    protected override void OnDisable() => Mark(null);

    void Mark(SceneObject target)
    {
        if (target == null && marked is null || target != null && marked != null && marked.SceneObject == target) return;

        marked?.setOutlineState(false, Shader.Outlined, Line, color, who);
        marked = target == null ? null : target.Get<outlineObjectSystem>() ?? target.Add<outlineObjectSystem>();
        marked?.setOutlineState(true, Shader.Outlined, Line, color, who);
    }

    public void Begin()
    {
        if (Target() is { } target)
        {
            powers.enableMuzzleFlashLight();
            Use(target);
        }
        else powers.TakeBack(Missing);
    }

    protected virtual string Missing => "There is nothing to take hold of";

    /// <summary>What it would take hold of now; null for nothing.</summary>
    protected abstract SceneObject Target();
    protected abstract void Use(SceneObject target);

    protected Vector3 Hand => powers.shootsettings.shootZone.Position;
}
