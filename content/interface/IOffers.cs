namespace HollowHunt;

/// <summary>Shows what somebody has or can do, of which he learns some later.</summary>
public interface IOffers
{
    /// <summary>All that he has by now.</summary>
    void OfferAll();
}
