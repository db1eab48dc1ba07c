namespace Quandrel.Runtime;

/// <summary>Shows the elements below it, and lets them be touched, only inside its own rounded rectangle.</summary>
public sealed class Mask : Component
{
    public float Radius { get; set; }

    /// <summary>Height over which lists fade out at the upper and the lower edge.</summary>
    public float Fade { get; set; }
}
