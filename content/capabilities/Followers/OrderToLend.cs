namespace HollowHunt;

/// <summary>Has a follower take his weapon out and throw it to the player.</summary>
public class OrderToLend : customOrderBehaviorToBorrowWeapon
{
    /// <summary>Seconds until it is in his hands, and those that he holds it before he throws.</summary>
    const float Draws = 2.5f, Holds = .35f;

    public override void activateOrder(Transform character, Transform orderOwner)
    {
        if (character?.Get<Companion>() is { } companion) companion.StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            var mind = character.Get<findObjectivesSystem>();
            mind.setDrawOrHolsterWeaponState(true);
            for (float waited = 0; waited < Draws && (!companion.IsArmed || mind.isActionActive()); waited += Time.FrameTime) yield return Wait.Frame;
            if (!companion.IsArmed)
            {
                companion.Say(Commands.Lend.Misses);
                yield break;
            }

            companion.Say(Commands.Lend.Answer);
            yield return Wait.Seconds(Holds);
            base.activateOrder(character, orderOwner);
            // until he finds another one
            mind.Get<playerStatesManager>()?.setPlayerModeByName(ShootingMind.WithFists);
        }
    }
}
