namespace Qorvel;

/// <summary>Turns a character's head and body towards what it looks at.</summary>
public class headTrack : OnAnimatorIKComponent;
