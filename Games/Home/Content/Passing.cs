namespace Quandrel.Home.Content;

using Quandrel.Runtime;

/// <summary>Something that its own clip brings to an end.</summary>
internal sealed class Passing : Component
{
    public void End() => Object.Destroy();
}
