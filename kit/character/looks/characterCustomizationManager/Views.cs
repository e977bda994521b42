namespace Qorvel;

/// <summary>Nothing of the body is seen in first person; for a look at the face, its head is bared.</summary>
public partial class characterCustomizationManager
{
    /// <summary>The part of the body that is the head.</summary>
    public string headObjectName = "Head";
    /// <summary>The groups of accessories that sit on it.</summary>
    public List<string> objectsOnHeadList = [];

    /// <summary>First person: what is put on is noted and shown later.</summary>
    [RunTime] public bool keepAllCharacterMeshesDisabledActive;
    [RunTime] public bool headActiveTemporaly, headActivePreviously;

    /// <param name="state">First person.</param>
    public void checkCameraViewToFirstOrThirdPerson(bool state)
    {
        if (!characterCustomizationEnabled) return;

        keepAllCharacterMeshesDisabledActive = state;
        setMainCharacterBaseInfoFullActiveState(!state);
        foreach (var piece in WornPieces.ToList())
        {
            Show(piece, !state);
            if (!state) CoverBy(piece);
        }
        ShowAccessories();
    }

    /// <summary>Takes off for a while what hides the head, its hair and its beard; then puts it on again.</summary>
    public void enableOrDisableHeadTemporaly(bool state)
    {
        if (headActiveTemporaly == state) return;

        headActiveTemporaly = state;
        if (BasePart(headObjectName) is { } head)
        {
            if (state) headActivePreviously = !Show(head, true);
            else if (!headActivePreviously && (keepAllCharacterMeshesDisabledActive || IsCovered(headObjectName))) Show(head, false);
        }
        foreach (var piece in WornPieces.Where(piece => piece.typeName == headObjectName)) Show(piece, !state && !keepAllCharacterMeshesDisabledActive);
        ShowAccessories();
    }
}
