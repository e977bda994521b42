namespace Qorvel;

/// <summary>The followers of a character, and the orders it gives them.</summary>
public class friendListManager : Behaviour
{
    public void removeAllFriends() { }
    /// <summary>Has all followers come.</summary>
    public void callToFriends() { }
    /// <summary>Wins those around for followers.</summary>
    public void findFriendsInRadius(float radius) { }
}
