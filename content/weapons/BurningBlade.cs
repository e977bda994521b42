/*
 * Lets a weapon burn and lets bodies catch fire from it. Give adds a fire damage type to a weapon,
 * whose start and end call Light and GoOut; CanHurt adds the type with the same number to a body's
 * health, whose event calls Burns.Catch. That shared number, Fire, is what joins the two sides, so
 * both must use it.
 */
using static Qorvel.grabPhysicalObjectMeleeAttackSystem;

namespace HollowHunt;

/// <summary>A weapon with pitch on it burns for a while, and sets on fire whom it hits.</summary>
public class BurningBlade : Behaviour
{
    /// <summary>The kind of damage by which bodies know it.</summary>
    const int Fire = 1;
    const float Seconds = 40;

    public Box edge;

    readonly List<SceneObject> flames = [];

    public static void Give(SceneObject all, grabPhysicalObjectMeleeAttackSystem weapon, Box edge)
    {
        BurningBlade own = new() { edge = edge };
        all.Add(own);
        weapon.damageTypeAndReactionInfoList.Add(new damageTypeAndReactionInfo
        {
            Name = "Fire", buffObjectName = Pitch.Thing.Name, damageTypeID = Fire, useDamageTypeDuration = true, damageTypeDuration = Seconds,
            useEventToActivateDamageType = true, eventToActivateDamageType = { own.Light }, useEventToDeactivateDamageType = true,
            eventToDeactivateDamageType = { own.GoOut }
        });
    }

    /// <summary>Whoever is made of something that burns.</summary>
    public static void CanHurt(SceneObject body)
    {
        var life = body.Get<health>();
        life.useDamageTypeCheck = true;
        life.damageTypeInfoList.Add(new() { Name = "Fire", damageTypeID = Fire, damageTypeResistance = 0, useEventOnDamageType = true });
        Burns burns = new() { life = life };
        // The entry just added is the last one, so this has to follow the Add directly.
        life.damageTypeInfoList[^1].eventOnDamageType.Add(burns.Catch);
        body.Add(burns);
    }

    public void Light()
    {
        // Lit again while burning, it keeps the flames it has instead of adding three more.
        if (flames.Count > 0) return;

        const int tongues = 3;
        var blade = Get<grabPhysicalObjectMeleeAttackSystem>().mainDamagePositionTransform;
        for (int i = 0; i < tongues; i++)
        {
            var flame = Bows.Flame();
            blade.SceneObject.Add(flame);
            // Spreads the flames evenly about the middle of the edge: for three they sit at -1/3,
            // 0 and 1/3 of its length.
            flame.Transform.LocalPosition = new(0, edge.Size.Y * ((i + .5f) / tongues - .5f), 0);
            flames.Add(flame);
        }
    }

    public void GoOut()
    {
        flames.ForEach(static flame => flame.Destroy());
        // Light refuses while the list has entries, so it must be emptied before the blade can
        // burn again.
        flames.Clear();
    }
}

/// <summary>Burns for some seconds once something has set him on fire.</summary>
public class Burns : Behaviour
{
    const float Seconds = 5, Hurts = 4, Every = .5f;

    public health life;

    SceneObject fire;
    float until;

    public void Catch()
    {
        // its own fire is of the same kind
        if (Time.Now < until) return;

        // Set before the damage starts, so that a step of it that comes back into Catch is turned
        // away. A new hit during these five seconds does not prolong them.
        until = Time.Now + Seconds;
        life.ReceiveOverTime(new(Every, Seconds, Hurts, Every));
        fire = new("Fire");
        foreach (var place in (Vector3[])[new(.12f, 1.35f, .23f), new(-.2f, 1, .19f), new(.25f, 1.1f, -.05f), new(-.06f, 1.25f, -.25f)])
        {
            var flame = Bows.Flame();
            flame.Transform.LocalPosition = place;
            fire.Add(flame);
        }
        SceneObject.Add(fire);
    }

    protected override void OnFrame()
    {
        if (fire == null || Time.Now < until) return;

        fire.Destroy();
        fire = null;
    }
}
