/*
 * Copies places, attachments and the ammunition of second barrels into plain records, and reads
 * such records back into the attachments. Only the flags and counts are restored, without events
 * or changes to what is seen. setAttachmentInitialState turns them into effects afterwards, and it
 * does so once, hence the order.
 */
namespace Qorvel;

/// <remarks>What a saved game keeps of them.</remarks>
public partial class weaponAttachmentSystem
{
    public List<persistanceWeaponAttachmentPlaceInfo> getPersistanceAttachmentWeaponInfoList() =>
        attachmentInfoList.ConvertAll(static place => new persistanceWeaponAttachmentPlaceInfo
        {
            Name = place.Name, attachmentPlaceEnabled = place.attachmentPlaceEnabled,
            attachmentList = place.attachmentPlaceInfoList.ConvertAll(static one => new persistanceAttachmentInfo
            {
                Name = one.Name, attachmentEnabled = one.attachmentEnabled, attachmentActive = one.attachmentActive,
                projectilesInMagazine = SecondGun(one)?.weaponSettings.clipSize ?? -1, remainingAmmo = SecondGun(one)?.weaponSettings.remainAmmo ?? 0,
            }),
        });

    /// <summary>To be called before they are fitted. What the saved weapon didn't have stays as it is.</summary>
    public void initializeAttachmentValues(List<persistanceWeaponAttachmentPlaceInfo> saved)
    {
        // A null list gives a null count, the comparison is then false and nothing is restored.
        for (int i = 0; i < saved?.Count; i++)
        {
            // Index and name both go into the search; a record without a match is passed over.
            if (saved[i] is not { } was || Recalled.Find(attachmentInfoList, i, was.Name, static place => place.Name) is not { } place) continue;

            place.attachmentPlaceEnabled = was.attachmentPlaceEnabled;
            for (int j = 0; j < was.attachmentList?.Count; j++)
            {
                if (was.attachmentList[j] is not { } state
                    || Recalled.Find(place.attachmentPlaceInfoList, j, state.Name, static one => one.Name) is not { } one) continue;

                (one.attachmentEnabled, one.attachmentActive) = (state.attachmentEnabled, state.attachmentActive);
                // 0 is an empty magazine and is restored, while -1 means that there was no second
                // barrel to save.
                if (state.projectilesInMagazine >= 0) SecondGun(one)?.Recall(state.projectilesInMagazine, state.remainingAmmo);
            }
        }
    }
}

[Serializable]
public class persistanceWeaponAttachmentPlaceInfo
{
    public bool attachmentPlaceEnabled;
    public List<persistanceAttachmentInfo> attachmentList = [];
    public string Name;
}

[Serializable]
public class persistanceAttachmentInfo
{
    public bool attachmentEnabled, attachmentActive;
    public string Name;
    /// <summary>Of a second barrel; -1 for none.</summary>
    public int projectilesInMagazine = -1;
    /// <summary>
    /// Also 0 when there is no second barrel; projectilesInMagazine tells the two cases apart.
    /// </summary>
    public int remainingAmmo;
}
