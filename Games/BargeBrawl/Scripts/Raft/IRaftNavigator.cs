namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Utils;
using R3;

/// <summary>Steers a raft.</summary>
public interface IRaftNavigator : IDisposable
{
    /// <summary>Along world x and world z; absent while nobody steers.</summary>
    ReadOnlyReactiveProperty<Option<Vector2>> Direction { get; }
}
