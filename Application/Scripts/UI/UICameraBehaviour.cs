namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>The flat camera under which all screens live; higher screens stand nearer to it.</summary>
public sealed class UICameraBehaviour : Component
{
    public int FarClipPlane { get; init; } = 1000;
}
