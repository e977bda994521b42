namespace Qorvel;

/// <summary>The followers of a character, and the orders it gives them.</summary>
public class friendListManager : Behaviour
{
    public void removeAllFriends() { }
}
