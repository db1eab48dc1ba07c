namespace Quandrel.Runtime;

/// <summary>
/// How a panel looks. The lip is the darker lower edge that makes it a thing one can press; Light is a thin line along the
/// upper edge (dark instead of white, it turns the panel into a well).
/// </summary>
public struct Skin
{
    public Rgba Top, Bottom, Edge, Light;
    public float Radius, Border, Lip, LightHeight;
}
