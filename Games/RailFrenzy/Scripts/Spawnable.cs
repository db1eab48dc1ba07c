namespace Quandrel.RailFrenzy;

using Quandrel.Runtime;

/// <summary>One kind of block, and how often it is drawn. A kind without a template leaves the cell as it is.</summary>
public readonly record struct Spawnable(Template<Block>? block, float spawnChange = 0);
