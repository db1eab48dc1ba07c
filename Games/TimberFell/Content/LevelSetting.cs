namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.Trees;

/// <summary>Asks the places of the scene to where this level wants them.</summary>
public sealed class LevelSetting : Component
{
    public required LevelPlan Plan { get; init; }

    /// <summary>From where the woodcutter comes to.</summary>
    private Vector3 NearestTree => Object.GetAllInChildren<TreeBehaviour>(true).Where(static tree => !tree.IsGolden)
        .Select(static tree => tree.Transform.Position).MinBy(static place => place.LengthSquared());

    protected override void OnCreated() => Scenes.Find<Places>()?.Arrange(Plan, NearestTree);
}
