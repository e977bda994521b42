namespace Qorvel;

/// <remarks>What a saved game keeps of them.</remarks>
public partial class weaponAttachmentSystem
{
    public List<persistanceWeaponAttachmentPlaceInfo> getPersistanceAttachmentWeaponInfoList() => attachmentInfoList.ConvertAll(static place => new persistanceWeaponAttachmentPlaceInfo
    {
        attachmentPlaceEnabled = place.attachmentPlaceEnabled,
        attachmentList = place.attachmentPlaceInfoList.ConvertAll(static one => new persistanceAttachmentInfo { attachmentEnabled = one.attachmentEnabled, attachmentActive = one.attachmentActive }),
    });

    /// <summary>To be called before they are fitted.</summary>
    public void initializeAttachmentValues(List<persistanceWeaponAttachmentPlaceInfo> saved)
    {
        // a newer weapon may have more places
        foreach (var (place, asSaved) in attachmentInfoList.Zip(saved ?? []))
        {
            place.attachmentPlaceEnabled = asSaved.attachmentPlaceEnabled;
            foreach (var (one, state) in place.attachmentPlaceInfoList.Zip(asSaved.attachmentList)) (one.attachmentEnabled, one.attachmentActive) = (state.attachmentEnabled, state.attachmentActive);
        }
    }
}

[Serializable]
public class persistanceWeaponAttachmentPlaceInfo
{
    public bool attachmentPlaceEnabled;
    public List<persistanceAttachmentInfo> attachmentList = [];
}

[Serializable]
public class persistanceAttachmentInfo
{
    public bool attachmentEnabled, attachmentActive;
}
