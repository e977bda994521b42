/*
 * Sets up a player's money counter and makes banknotes that can be picked up. Give adds a
 * currencySystem to the character, ties it to his pickup messages and registers it as a stat, and
 * returns the canvas with the total, which the caller has to put into a scene. Notes doesn't
 * depend on any of that when it builds its object.
 */
namespace HollowHunt;

/// <summary>Money: what a player has of it, and notes that somebody has left.</summary>
static class Purse
{
    /// <returns>The total, which shows for a while whenever there is more of it.</returns>
    public static SceneObject Give(playerComponentsManager character)
    {
        Label total = new()
        {
            Font = Look.Texts, Size = Look.TextSize, Bold = true, Color = Look.Bone, Ground = Look.Ground, Align = Align.Right, TakesPointer = false
        };
        SceneObject line = new("Total") { Pane.At(Align.BottomRight, 60, 180, 400, 34), total };
        // Hidden to begin with; the purse gets this panel and a time of 2.5 for showing it.
        line.Active = false;
        var stats = character.mainPlayerStatsSystem;
        var purse = character.Add(new currencySystem
        {
            showTotalMoneyAmountOnChange = true, increaseMoneyTextSmoothly = true, timeToShowTotalMoneyAmount = 2.5f,
            totalMoneyAmountPanel = line, totalMoneyAmountText = total,
        });
        purse.eventOnReceiveMoneyWithString.Add(character.mainPickUpsScreenInfo.recieveInfo);
        // Both ways of updating lead to the method that leaves the stat manager alone, since
        // writing back from here would send the same change round again.
        stats.statInfoList.Add(new()
        {
            Name = purse.statName, eventToInitializeStat = { purse.initializeMoneyAmount }, eventToIncreaseStat = { purse.increaseTotalMoneyAmount },
            useEventToSendValueOnUpdateStatExternally = true, eventToSendValueOnUpdateStatExternally = { purse.updateMoneyAmountWithoutUpdatingStatManager },
            // what was spent, too: the total may still be shown
            useEventToSendValueOnUpdateStat = true, eventToSendValueOnUpdateStat = { purse.updateMoneyAmountWithoutUpdatingStatManager },
        });
        return new("Money") { new Canvas { Order = 2 }, line };
    }

    /// <summary>
    /// The worth is carried by the pickup's amount; moneyPickup is given none of its own.
    /// </summary>
    public static SceneObject Notes(int worth, Vector3 place, float turn)
    {
        var notes = Banknotes.Thing.MakeLoose();
        pickUpObject pickup = new() { amount = worth, pickUpOption = pickUpObject.pickUpMode.button, pickUpSound = Banknotes.Thing.Sounds.Keep };
        notes.Add(pickup);
        notes.Add(new moneyPickup());
        notes.Add(Goods.Reach(Banknotes.Thing, pickup));
        notes.Transform.SetLocalPose(place, Quaternion.Euler(0, turn, 0));
        return notes;
    }
}
