namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Somebody who has settled where he is: all others keep off him.</summary>
internal static class Settled
{
    public static SceneObject Mark() => new("Settled") { new GivesView { IsFixed = static () => true } };
}
