namespace Mirthwell;

public enum ReviewErrorCode { NoError, ErrorRequestingFlow, ErrorLaunchingFlow, StoreNotFound }

/// <summary>Takes the player's rating. There is no store to send it to, so it is noted here.</summary>
public static class ReviewDesk
{
    public static ReviewErrorCode RequestFlow { get; set; }
    public static ReviewErrorCode LaunchFlow { get; set; }
}
