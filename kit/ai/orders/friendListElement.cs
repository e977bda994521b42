namespace Qorvel;

/// <summary>A follower's row in the list: its labels and the buttons of his orders.</summary>
public class friendListElement : Behaviour
{
    public friendListManager.friendInfo friendListElementInfo = new();
}
