namespace Hexa;

using Quandrel.Runtime;

/// <summary>What a kind of resource looks like on a screen, and as it flies.</summary>
public sealed class Resource : Component
{
    public ResourceType type;
    public Sprite? Icon;
    public Mesh? particleMesh;
}
