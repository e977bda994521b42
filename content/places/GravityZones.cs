namespace HollowHunt;

/// <summary>Places where down is elsewhere.</summary>
public static class GravityZones
{
    /// <summary>One zone that lets characters walk all round what is in it, and one that gives them back to the ground outside.</summary>
    public static void Gravity(this Site at, Collider volume, setGravity rules)
    {
        rules.useWithPlayer = true;
        rules.useWithNPC = rules.setCircumnavigateSurfaceState = rules.circumnavigateSurfaceState = true;
        setGravity back = new()
        {
            useWithPlayer = true, useWithNPC = true, useWithAnyRigidbody = rules.useWithAnyRigidbody, typeOfTrigger = setGravity.triggerType.exit,
            setRegularGravity = true, setCircumnavigateSurfaceState = true
        };
        at.Put(new("Zone") { volume, rules, back });
    }
}
