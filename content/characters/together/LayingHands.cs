namespace HollowHunt;

/// <summary>Lays hands on whoever stands before him: on a foe to throw him or take him down, on a friend to greet or to help him.</summary>
public class LayingHands : Behaviour
{
    /// <summary>Metres as far as he goes for it, and degrees to either side.</summary>
    const float Reach = 1.8f, Ahead = 65;

    /// <summary>Metres within which a friend comes to lend a hand.</summary>
    const float Calls = 4;

    /// <summary>Seconds for which he still means it who has pressed too early.</summary>
    const float Kept = .4f;

    readonly List<Collider> around = [];

    playerController who;
    float asked = float.NegativeInfinity;

    bool IsFree => who is { isDead: false, playerOnGround: true, actionActive: false } && Get<Answer>() is not { IsHeld: true };

    protected override void OnStart() => who = Get<playerController>();

    public void Begin()
    {
        asked = Time.Now;
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (Time.Now > asked + Kept || !IsFree) return;

        asked = float.NegativeInfinity;
        if (TakePlace() || Nearest() is { } other && Ask(other)) return;

        // nobody there, or nobody who lets him
        Get<playerActionSystem>().activateCustomAction(Clips.Grasp.Name);
        Sounds.PlayAt(Gestures.Thrust, Transform.Position + Vector3.Up);
    }

    /// <summary>What takes two here, with a friend who stands near.</summary>
    bool TakePlace()
    {
        if (Get<sharedActionButtonActivator>() is not { buttonActive: true } button) return false;

        button.setExternalCharacter(Nearest(Calls, 180, foes: false));
        button.activateSharedActionByName();
        return button.currentExternalCharacter != null && button.mainSharedActionSystem.isLastSharedActionFound();
    }

    bool Ask(SceneObject other)
    {
        var shared = other.Get<sharedActionSystem>();
        shared.setExternalCharacter(SceneObject);
        bool isFoe = IsFoe(other);
        // no time for that in a fight
        if (!isFoe && other.Get<findObjectivesSystem>() is { onSpotted: true }) return false;

        if (isFoe) shared.activateSharedActionByName(Company.Against(SceneObject, other));
        else if (other.Get<Patient>() is { Sits: true }) shared.activateSharedActionByName(Pairs.HelpUp.Name);
        else shared.activateRandomSharedActionByName(Company.Greet);
        return shared.isLastSharedActionFound();
    }

    /// <summary>What would come of it now, in words; null for nothing worth telling.</summary>
    public string Offer()
    {
        if (!IsFree) return null;
        if (Get<sharedActionButtonActivator>() is { buttonActive: true } place)
            return Nearest(Calls, 180, foes: false) == null ? Alone : words.GetValueOrDefault(place.sharedActionName);
        if (Nearest() is not { } other) return null;

        bool isWatched = other.Get<findObjectivesSystem>() is { onSpotted: true };
        string deed = IsFoe(other) ? Company.Against(SceneObject, other) : isWatched ? "" : other.Get<Patient>() is { Sits: true } ? Pairs.HelpUp.Name
            : Company.Greet;
        // in a fight he has other things to read
        return isWatched && deed == Pairs.ThrowOver.Name ? null : words.GetValueOrDefault(deed);
    }

    /// <summary>Of a place for two, if there is only one.</summary>
    internal const string Alone = "It takes two: have a friend near";

    static readonly Dictionary<string, string> words = new()
    {
        [Pairs.TakeDown.Name] = "Take down", [Pairs.ThrowOver.Name] = "Throw over", [Pairs.KneeToHead.Name] = "Finish off", [Pairs.HelpUp.Name] = "Help up",
        [Company.Greet] = "Greet", [Pairs.Heave.Name] = "Lift it together", [Pairs.LegUp.Name] = "Climb up from his hands",
    };

    SceneObject Nearest(float reach = Reach, float mostAside = Ahead, bool foes = true)
    {
        around.Clear();
        Physics.OverlapSphere(Transform.Position + Transform.Up, reach, around, 1 << GameLayers.Characters | 1 << GameLayers.Hunters, triggers: false);
        SceneObject best = null;
        float least = mostAside;
        foreach (var part in around)
        {
            if (applyDamage.getCharacter(part.SceneObject) is not { } other || other == SceneObject || other == best || other.Get<sharedActionSystem>() is null
                || applyDamage.checkIfDead(other) || !foes && IsFoe(other)) continue;

            float aside = Vector3.Angle(Transform.Forward, (other.Transform.Position - Transform.Position).OnPlane(Transform.Up));
            if (aside <= least) (best, least) = (other, aside);
        }
        return best;
    }

    /// <summary>Whoever is on no side is there to practise on.</summary>
    bool IsFoe(SceneObject other) =>
        other.Get<characterFactionManager>() is not { } side || Get<characterFactionManager>() is not { } own || own.isCharacterEnemy(side.factionName);
}
