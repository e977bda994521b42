namespace HollowHunt;

/// <summary>Movements moment by moment, each from its side and from the front; the ground is red where the blow hurts.</summary>
public static class FightingMoves
{
    public static readonly SceneRecipe
        Fists = new("Fists moment by moment", () => Build([.. Blow.Fists.Select(b => b.Clip), Clips.GuardIdle])),
        OneHand = new("One hand moment by moment", () => Build([Clips.Chop, Clips.Backhand, Clips.Cleave, Clips.Stab], Axe.Thing)),
        BothHands = new("Both hands moment by moment", () => Build([Clips.HammerDown, Clips.HammerSweep, Clips.SpearThrust, Clips.SpearSweep], Axe.Thing)),
        Defence = new("Defence moment by moment", () => Build([Clips.Parry, Clips.DrawWeapon, Clips.EvadeBack, Clips.EvadeLeft, Clips.BlockBare,
            Clips.Struck(Clips.BlockBare), Clips.BlockArmed, Clips.Struck(Clips.BlockArmed), Clips.BlockShield, Clips.Struck(Clips.BlockShield)], Axe.Thing)),
        Hits = new("Hits moment by moment", () => Build([Clips.HitHigh, Clips.HitLow, Clips.HitFromRight, Clips.KnockedBack, Clips.KnockedRound])),
        EachHand = new("Each hand moment by moment", () => Build([Clips.TwoCuts, Clips.TornApart], Axe.Thing)),
        OutOfRun = new("Out of a run moment by moment",
            () => Build([Clips.RunningCut, Clips.RunningHammer, Clips.RunningThrust, Clips.RunningKnives], Axe.Thing)),
        FromAbove = new("From above moment by moment",
            () => Build([Clips.FallingCut, Clips.FallingHammer, Clips.FallingThrust, Clips.FallingKnives], Axe.Thing));

    const int Moments = 12;
    const float Apart = 1.25f, Row = 2.1f;

    static readonly Material ground = new() { Color = new(.4f, .42f, .44f) }, hurting = new() { Color = new(.7f, .08f, .05f) };

    static IEnumerable<SceneObject> Build(Clip[] clips, Thing held = null)
    {
        yield return new("Air")
        {
            new Atmosphere
            {
                AmbientAbove = new(.5f, .53f, .57f), AmbientAround = new(.42f, .44f, .47f), AmbientBelow = new(.25f, .25f, .25f), SkyTop = new(.5f, .53f, .56f),
                SkyHorizon = new(.5f, .53f, .56f)
            }
        };
        yield return new("Sun") { Angles = new(42, 30, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = .9f }] };
        for (int i = 0; i < clips.Length; i++)
            foreach (bool front in new[] { false, true })
                for (int moment = 0; moment < Moments; moment++)
                {
                    float share = moment / (Moments - 1f);
                    var clip = clips[i];
                    float time = share * clip.Length;
                    bool hurts = Array.Exists(Blow.All, blow => blow.Clip == clip && time >= blow.From && time <= blow.To);
                    Vector3 at = new((moment - (Moments - 1) / 2f) * Apart, -(i * 2 + (front ? 1 : 0)) * Row, 0);
                    yield return new("Ground")
                    {
                        Position = at - new Vector3(0, .03f, 0), Scale = new(Apart * .94f, .06f, 1.6f),
                        Parts = [new MeshRenderer { Mesh = Stage.Block, Material = hurts ? hurting : ground }]
                    };
                    yield return new(clip.Name) { Position = at, Angles = new(0, front ? 180 : 90, 0), Parts = [Still(clip, share, held)] };
                }
        yield return new("Eyes")
        {
            Position = new(0, -.1f, -30), Tag = "MainCamera", Parts = [new Camera { Orthographic = true, OrthographicSize = Row }, new SoundListener()]
        };
    }

    static SceneObject Still(Clip clip, float share, Thing held)
    {
        SkinnedMeshRenderer skin = new() { Meshes = Survivor.Creature.Meshes, Skeleton = Survivor.Creature.Skeleton, Material = Skin.Material };
        Clip still = new("Still", 1, true, _ => clip.At(share * clip.Length));
        SceneObject body = new("Body")
        {
            Position = clip.Between(0, share).Place,
            Parts = [new Animator { Skeleton = Survivor.Creature.Skeleton, Machine = new() { Layers = [new("Base") { States = [new("Only", still)] }] } },
                new SceneObject("Skin") { skin }]
        };
        if (held != null) body.Add(new InHand { Thing = held });
        return body;
    }

    /// <summary>Keeps a thing in the right hand.</summary>
    sealed class InHand : Behaviour
    {
        public Thing Thing;
        Transform held;

        protected override void OnStart()
        {
            var made = Thing.Make();
            SceneObject.Add(made);
            held = made.Transform;
        }

        protected override void OnAfterFrame()
        {
            var hand = Get<Animator>().GetBone(Bone.RightHand);
            // at rest the fingers point outwards and down, and the back of the hand outwards and up
            var grip = Thing.RightHand.Value;
            var turn = Quaternion.Look(hand.ToWorldDirection(new Vector3(1, -1, 0).Normalized),
                hand.ToWorldDirection(new Vector3(1, 1, 0).Normalized)) * grip.Turn.Inverted;
            held.SetPose(hand.Position - Vector3.Transform(grip.Wrist, turn), turn);
        }
    }
}
