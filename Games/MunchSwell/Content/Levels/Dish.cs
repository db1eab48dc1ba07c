namespace Quandrel.MunchSwell.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>One kind of food, in its own colours or in these by turns.</summary>
internal sealed record Dish(MeshRecipe Look, params Rgba[] Tints);
