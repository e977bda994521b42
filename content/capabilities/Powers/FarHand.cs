/*
 * Lets a character use devices from up to 40 metres away. The setup adds a
 * useDevicesAtDistancePower to him, which finds what he looks at and works it, and a LongArm that
 * asks it for the target. On use LongArm draws lights from the hand to the target, plays a sound
 * there and then sets the power off.
 */
namespace HollowHunt;

/// <summary>Doors open, switches click and things come, from wherever one sees them.</summary>
static class FarHand
{
    static readonly Color white = new(1.5f, 1.45f, 1.2f);

    public static readonly Power Power = new("Far hand", new Sigil().Line((-.75f, -.6f), (.1f, .1f)).Dot(.55f, .5f, .12f).Arc(.55f, .5f, .34f, 120, 330),
        static (character, power) =>
    {
        // The shift binds tighter than the bar: Usable is the number of a layer and has to be
        // shifted, while Ground is a mask already.
        useDevicesAtDistancePower far = new()
        {
            powerEnabled = true, layer = 1 << GameLayers.Usable | GameLayers.Ground, tagToCheck = [Usable.Tag], useInfiniteRaycastDistance = false,
                raycastDistance = 40,
            mainCameraTransform = character.mainPlayerCamera.lookTransform, playerCollider = character.SceneObject.Get<Collider>(),
        };
        character.Add(far);
        Reaching.Give(character, power, new LongArm { far = far }, white, 8);
    }) { Says = "Takes and switches things from afar" };

    internal static readonly Spray Motes = Glints.Motes("White motes", white * .7f, speed: .4f, life: .45f, size: .02f, rise: 0);
    internal static readonly Sound Touched = new("touched from afar", () => Wave.Tone(.5f, 1318).Struck(.3f).With(Wave.Tone(.5f, 1976).Struck(.2f), .5f, .05f)
        .With(Wave.Noise(.5f, 211).Band(t => 1500 + 3000 * t, 3).Struck(.2f), .4f).Loud(-25).Samples);
}

/// <summary>A line of small lights goes from his hand to what he uses.</summary>
public class LongArm : Reaching
{
    const float Apart = .22f;

    public useDevicesAtDistancePower far;

    protected override SceneObject Target() => far.Target();

    protected override void Use(SceneObject target)
    {
        var (from, to) = (Hand, target.Transform.Position);
        float length = Vector3.Distance(from, to);
        // Over 1 metre lights appear at 0, .22, .44, .66 and .88. At length 0 the loop does not
        // run, so nothing is divided by zero.
        for (float at = 0; at < length; at += Apart) FarHand.Motes.Throw(1, Vector3.Lerp(from, to, at / length), Quaternion.Identity);
        Sounds.PlayAt(FarHand.Touched, to, nearDistance: 3);
        far.activatePower();
    }
}
