namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A component that knows how much room its content takes.</summary>
public interface ILayoutSized
{
    /// <summary>The size that fits, if it may be so wide.</summary>
    Vector2 PreferredSize(float width);
}
