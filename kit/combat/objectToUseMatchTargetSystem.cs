/*
 * Tells attackers that the character in mainCharacterTransform is around while they are inside the
 * trigger. Entering adds the character to the attacker's own targets, leaving takes it out again,
 * and the list here remembers who was told. Both pass the same filter on the tag or layer of the
 * collider that moves in or out.
 */
namespace Qorvel;

/// <summary>A volume about somebody who can be struck: attackers within find him.</summary>
public class objectToUseMatchTargetSystem : Behaviour
{
    public bool matchTargetSystemEnabled = true;
    /// <summary>Without any of both nobody finds him.</summary>
    public bool checkObjectTag, checkObjectLayer;
    public List<string> tagsToLocate = [];
    public int layerToCheckTargets;
    public Transform mainCharacterTransform;

    [RunTime] public List<matchPlayerToTargetSystem> currentMatchPlayerToTargetSystemList = [];

    protected override void OnTriggerEnter(Collider other)
    {
        // An attacker with more than one collider is told once, as the list already holds him when
        // the second comes in.
        if (MatcherOf(other) is not { } attacker || currentMatchPlayerToTargetSystemList.Contains(attacker)) return;

        attacker.addCharacterAround(mainCharacterTransform);
        currentMatchPlayerToTargetSystemList.Add(attacker);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (MatcherOf(other) is { } attacker && currentMatchPlayerToTargetSystemList.Remove(attacker)) attacker.removeCharacterAround(mainCharacterTransform);
    }

    /// <summary>
    /// Attackers still inside would otherwise keep the character as a target after the volume is
    /// switched off.
    /// </summary>
    protected override void OnDisable() => removeAllMatchTargetList();

    matchPlayerToTargetSystem MatcherOf(Collider other) =>
        matchTargetSystemEnabled && Counts(other.SceneObject) ? other.Get<playerComponentsManager>()?.mainMatchPlayerToTargetSystem : null;

    /// <summary>
    /// One passing test is enough: with both set, a matching layer counts even when the tag isn't
    /// in the list.
    /// </summary>
    bool Counts(SceneObject entering) => checkObjectTag && tagsToLocate.Contains(entering.Tag) || checkObjectLayer && canCheckObject(entering.Layer);

    public bool canCheckObject(int suspectLayer) => Layers.Has(layerToCheckTargets, suspectLayer);

    public void removeAllMatchTargetList()
    {
        if (!matchTargetSystemEnabled) return;

        foreach (var attacker in currentMatchPlayerToTargetSystemList) attacker?.removeCharacterAround(mainCharacterTransform);
        currentMatchPlayerToTargetSystemList.Clear();
    }
}
