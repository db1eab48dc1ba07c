namespace Home;

using Quandrel.Runtime;

/// <summary>Leads into the house, or out of it.</summary>
public sealed class WarpPoint : Component
{
    public void Transition(bool goToMap) { }
}
