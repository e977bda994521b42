/*
 * Shows the melee weapons and the shield on still bodies in two rows, held in front and worn
 * behind. Build makes two bodies for each entry of MeleeArms.All and two more for the shield,
 * which is stood for by a null arm. When a body starts, its Bearer sets the animator, makes the
 * thing and hangs it on a bone, in a pose read from the data of the weapon or the shield.
 */
namespace HollowHunt;

/// <summary>A row of people who each have another weapon to strike with: in the hand in front, on the body behind.</summary>
public static class MeleeCarried
{
    public static readonly SceneRecipe Recipe = new("Melee weapons carried", Build);

    const float Apart = 1.35f;

    static readonly Material floor = new() { Surface = SurfaceKind.Concrete, Color = new(.45f, .45f, .43f) };

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air")
        {
            new Atmosphere { AmbientAbove = new(.5f, .53f, .57f), AmbientAround = new(.42f, .44f, .47f), AmbientBelow = new(.25f, .25f, .25f) }
        };
        yield return new("Sun")
        {
            Angles = new(38, 30, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = 1, CastsShadows = true }]
        };
        yield return new("Floor") { new MeshRenderer { Mesh = new MeshBuilder().Box(new(0, -.5f, 0), new(40, 1, 20)).Build("Floor"), Material = floor } };

        // The loop runs one step past the end on purpose: ElementAtOrDefault then gives null,
        // which means the shield from here on.
        for (int i = 0; i <= MeleeArms.All.Length; i++)
            foreach (bool worn in new[] { false, true })
            {
                var arm = MeleeArms.All.ElementAtOrDefault(i);
                var body = Scenery.Body(Survivor.Creature, Survivor.Creature.States);
                body.Add(new Bearer { arm = arm, worn = worn });
                // Whoever wears something on his back turns it to the camera at 20 degrees; the
                // others face the camera at 215. The null test comes first, as the shield has no
                // arm to ask for its grip.
                bool fromBehind = worn && (arm == null || arm.Worn.Grip.Z < 0);
                yield return new(arm?.Thing.Name ?? "Shield")
                {
                    Position = new((i - MeleeArms.All.Length / 2f) * Apart, 0, worn ? 0 : -2.6f), Angles = new(0, fromBehind ? 20 : 215, 0), Parts = [body]
                };
            }
        yield return new("Eye")
        {
            Tag = "MainCamera", Position = new(0, 2.4f, -8), Angles = new(10, 0, 0), Parts = [new Camera { FieldOfView = 42 }, new SoundListener()]
        };
    }

    /// <summary>Has one where its owner would have it; without a weapon it is the shield.</summary>
    sealed class Bearer : Behaviour
    {
        public MeleeArm arm;
        public bool worn;

        protected override void OnStart()
        {
            var animator = Get<Animator>();
            // Only a held weapon changes the pose of the arms; whoever wears his keeps the
            // animator's values as they are.
            if (!worn && arm != null) animator.SetFloat(BodyParameter.Goes, arm.Kind is MeleeArm.BothHands or MeleeArm.Spear ? Holds.LongBlade : Holds.Blade);
            if (!worn && arm == null) animator.SetFloat("Shield Active", 1);

            // In the hand goes Single where the weapon has one, otherwise the whole Thing; on the
            // body it is the whole Thing.
            var thing = (arm == null ? Shield.Thing : worn ? arm.Thing : arm.Single ?? arm.Thing).Make();
            var hand = arm == null ? Bone.LeftHand : Bone.RightHand;
            SceneObject grip = new("Grip") { Angles = Arming.HandFrame(hand).Angles };
            animator.GetBone(hand).SceneObject.Add(grip);
            // Made only to read a pose from, and not put into the scene. With a null arm the whole
            // chain after the question mark gives null, so the worn shield falls back to OnBack.
            var place = worn ? (arm?.Make().Get<grabPhysicalObjectSystem>().referencePositionToKeepObject.SceneObject ?? MeleeArming.OnBack())
                : MeleeArm.Held("Held", arm == null ? Shield.Thing.LeftHand.Value : arm.Thing.RightHand.Value);
            (worn ? animator.GetBone(arm?.Wearer ?? Bone.UpperChest).SceneObject : grip).Add(thing);
            // The pose is local and counts from the bone or grip the thing has just been hung on,
            // so parent and pose must be chosen by the same test of worn.
            thing.Transform.SetLocalPose(place.Transform.LocalPosition, place.Transform.LocalRotation);
        }
    }
}
