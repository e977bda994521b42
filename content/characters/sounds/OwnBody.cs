namespace HollowHunt;

/// <summary>What the player hears of himself: hardly anything, until he has run. In a hiding place he holds his breath while something is near.</summary>
public class OwnBody : Behaviour
{
    /// <summary>Seconds of running until he can't breathe any harder, and of rest until he is calm.</summary>
    const float Tires = 9, Recovers = 18;

    /// <summary>Seconds from one breath to the next when he is calm, and when he is spent.</summary>
    const float Slow = 4.2f, Fast = 1;

    /// <summary>Metres from which on he holds it, and seconds for which he can.</summary>
    const float Near = 9, Longest = 14;

    /// <summary>Its own, so that what is heard decides nothing in the game.</summary>
    static readonly Random chance = new(7);

    readonly SoundSource mouth = new() { Spatial = 0 };
    playerController body;
    hideCharacterFixedPlaceSystemPlayerManagement hiding;
    staminaSystem strength;
    float effort, held, next;
    bool breathesOut;

    protected override void OnCreate()
    {
        SceneObject.Add(new SceneObject("Mouth") { mouth });
        if (Drawing.Painter != null)
            Background.Prepare(() => Array.ForEach([Breaths.In, Breaths.Out, Breaths.HardIn, Breaths.HardOut, Breaths.Gasp], sound => sound.Prepare()));
    }

    protected override void OnStart()
    {
        body = Get<playerController>();
        hiding = Get<hideCharacterFixedPlaceSystemPlayerManagement>();
        strength = Get<staminaSystem>();
    }

    protected override void OnFrame()
    {
        if (body.isPlayerDead())
        {
            effort = held = 0;
            return;
        }
        bool runs = body.isPlayerRunning() && body.isPlayerMoving(.1f) || Get<freeClimbSystemIK>() is { IsHolding: true, IsTired: true };
        effort = Math.Clamp(effort + Time.FrameTime / (runs ? Tires : -Recovers), 0, 1);
        if (strength != null) effort = MathF.Max(effort, 1 - strength.staminaAmount / strength.originalStaminaAmount);
        if (hiding is { playerHiding: true } && held < Longest && IsAnyNear())
        {
            held += Time.FrameTime;
            return;
        }

        if (held > 1)
        {
            mouth.PlayOnce(Breaths.Gasp, .3f + .5f * held / Longest);
            effort = MathF.Max(effort, .6f * held / Longest);
            next = Time.Now + .9f;
            breathesOut = true;
        }
        held = 0;
        if (Time.Now < next || HoldsItBelowWater) return;

        float pause = float.Lerp(Slow, Fast, MathF.Sqrt(effort)) * (.85f + .3f * chance.NextSingle());
        next = Time.Now + pause * (breathesOut ? .58f : .42f);
        bool hard = effort > .3f;
        mouth.PlayOnce(hard ? breathesOut ? Breaths.HardOut : Breaths.HardIn : breathesOut ? Breaths.Out : Breaths.In, hard ? effort : .3f + 2 * effort);
        breathesOut = !breathesOut;
    }

    bool HoldsItBelowWater => Get<playerComponentsManager>().mainOxygenSystem is { usingOxygen: true };

    bool IsAnyNear()
    {
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
            if (hunter != null && Vector3.Distance(hunter.Transform.Position, Transform.Position) < Near) return true;
        return false;
    }
}
