namespace Quandrel.TimberFell.Level;

using Quandrel.Runtime;

/// <summary>Marks the root of a level.</summary>
public sealed class LevelBehaviour : Component;
