namespace Qorvel;

/// <summary>Limp in deep water: the chest, which is full of air, carries the rest up to the surface, where it drifts.</summary>
public partial class ragdollActivator
{
    /// <summary>Of the weight of a limb, what the water carries: of the chest, and so many metres away from it.</summary>
    const float Chest = 1.22f, Ends = .93f, Far = .7f;
    /// <summary>The share of its speed that a limb loses to the water in a second, at any speed and for each metre a second; and of its turning.</summary>
    const float Braked = 1.6f, Resisted = 1.2f, Turned = 3;
    /// <summary>Metres of water in which nobody can lie and breathe, and from the hips down to the soles of a swimmer.</summary>
    const float TooDeep = 1.25f, Hanging = .95f;

    protected override void OnPhysicsStep()
    {
        if (currentState != ragdollState.ragdolled || Hips is not { } hips) return;
        if (Water.At(hips.Transform.Position) is { } water) Carry(water);
    }

    void Carry(Water water)
    {
        var chest = (mainAnimator?.GetBone(Bone.Chest) ?? currentRootMotion).Position;
        for (int i = 0; i < Weights.Count; i++)
        {
            var (limb, place) = (Weights[i], Flesh[i].Transform.Position);
            float under = Math.Clamp((water.LevelAt(place) - place.Y) / .2f + .5f, 0, 1);
            if (under == 0 || !limb.ActiveAndEnabled) continue;

            var against = water.Current - limb.Velocity;
            float lift = limb.UseGravity ? Maths.Lerp(Chest, Ends, Vector3.Distance(place, chest) / Far) : 0;
            limb.AddForce((against * (Braked + Resisted * against.Length()) - Physics.Gravity * lift) * under, ForceMode.Acceleration);
            limb.AngularVelocity *= 1 - MathF.Min(1, Turned * under * Time.FrameTime);
        }
    }

    /// <summary>He can't get up here, but he can swim.</summary>
    bool IsAfloat => currentRootMotion is { } hips && Water.At(hips.Position) is { } water
        && !Physics.Ray(hips.Position.WithY(water.LevelAt(hips.Position)), Vector3.Down, TooDeep, layer, triggers: false);
}
