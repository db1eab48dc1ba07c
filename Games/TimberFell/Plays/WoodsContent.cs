namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.TimberFell.Content;
using Quandrel.TimberFell.PlayerCharacter;

/// <summary>Every wood of TimberFell by itself, once from where the lumberjack gets out of the car and once from its middle.</summary>
public sealed class WoodsContent : Content
{
    public const string Key = "Showroom/Wood ";

    public override void Register()
    {
        foreach (var plan in LevelList.Plans)
        {
            Assets.RegisterScene(Key + plan.Region.Name, () => Build(plan, 0));
            Assets.RegisterScene(Key + plan.Region.Name + " Middle", () => Build(plan, plan.Gate.Z / 2 + 1));
        }
    }

    private static IEnumerable<SceneObject> Build(LevelPlan plan, float way)
    {
        foreach (var root in TimberScene.Build())
        {
            if (root.GetInChildren<PlayerCharacterBehaviour>(true) is { } lumberjack) lumberjack.Transform.LocalPosition = new(0, 0, way);
            yield return root;
        }

        yield return LevelBuilder.Build(plan);
    }
}
