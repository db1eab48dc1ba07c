namespace Quandrel.FuseSprint;

using Quandrel.Runtime;

/// <summary>A monster, and how strong the walls are on which it sits.</summary>
/// <param name="Boss">Sits on the last wall of all.</param>
public readonly record struct MonsterItem(float MinHealth, float MaxHealth, Template Template, bool Boss = false);
