namespace Qorvel;

/// <summary>Says what an object is made of, for those that hit it.</summary>
public class decalTypeInformation : Behaviour
{
    /// <summary>One of the kinds that the scene's <see cref="decalManager"/> lists.</summary>
    public int impactDecalIndex;
    public bool decalSurfaceActive = true;
    /// <summary>Marks move with it.</summary>
    public bool parentScorchOnThisObject;

    /// <returns>-1 while it shows no hits.</returns>
    public int getDecalImpactIndex() => decalSurfaceActive ? impactDecalIndex : -1;
    public bool isParentScorchOnThisObjectEnabled() => parentScorchOnThisObject;
    public void setDecalSurfaceActiveState(bool state) => decalSurfaceActive = state;

    public void setNewDecalType(string decalName)
    {
        if (Qorvel_Utils.Manager<decalManager>()?.impactListInfo.FindIndex(kind => kind.name == decalName) is >= 0 and var index) impactDecalIndex = index;
    }
}
