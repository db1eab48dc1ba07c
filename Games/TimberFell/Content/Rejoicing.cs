namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.PlayerCharacter;

/// <summary>
/// As long as its screen is there the woodcutter and his apprentice cheer over the thickest trunk of the wood, with their saw still in it and the fox
/// on top.
/// </summary>
internal sealed class Rejoicing : Component
{
    private const float Seconds = .4f;

    /// <summary>From the woodcutter to the middle of the trunk, and to who stands on its other side.</summary>
    private static readonly Vector3 Trunk = new(.98f, 0, .1f), Apprentice = new(1.96f, 0, 0);

    private static readonly Vector3 OnTrunk = Trunk + new Vector3(0, BigTimber.TrunkHigh, .3f);

    private readonly List<SceneObject> others = [];
    private SceneObject? company;

    /// <summary>All who belong into the picture.</summary>
    public IEnumerable<SceneObject> Everybody()
    {
        if (Scenes.FindTagged("Player") is { } woodcutter) yield return woodcutter;
        if (company != null) yield return company;
    }

    protected override void OnEnabled()
    {
        if (Scenes.Find<PlayerCharacterBehaviour>() is not { } woodcutter) return;
        woodcutter._animator.Set(LumberjackMoves.Rejoices, true);
        var apprentice = Mate.Create();
        apprentice.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
        apprentice.Add(new ContactShade { Radius = .45f });
        apprentice.Transform.LocalPosition = Apprentice;
        var wood = Scenes.Find<LevelSetting>() is { } level ? level.Plan.Groves[0].Kind.Wood : Timber.Pine;
        company = new("Company", woodcutter.Transform.Position with { Y = 0 })
        {
            apprentice, new SceneObject("Trunk", Trunk)
            {
                BigTimber.Trunk.Drawn(wood.Bark, wood.Marks), new ContactShade { Sides = new(1.3f, 2) },
                new SceneObject("Saw", BigTimber.SawPlace) { BigTimber.Saw.Drawn() },
            },
        };
        foreach (var one in company.Children)
        {
            one.Transform.LocalScale = default;
            one.Transform.TweenScale(1, Seconds).Ease(Ease.OutBack);
        }

        Scenes.Active.Add(company);
        if (Scenes.FindObject(GateParts.Onlookers) is { } onlookers) others.Add(onlookers);       // they would stand behind the trunk
        if (Scenes.Find<Caller>() is { } caller) others.Add(caller.Object.Parent!);       // and their friend behind the keys
        foreach (var one in others) one.SetActive(false);
        if (Scenes.Find<Companion>() is { } fox) fox.Pose = OnTrunk;
    }

    protected override void OnDisabled()
    {
        if (company != null) company.Destroy();
        foreach (var one in others)
            if (one != null) one.SetActive(true);
        others.Clear();
        if (Scenes.Find<Companion>() is { } fox) fox.Pose = null;
        if (Scenes.Find<PlayerCharacterBehaviour>() is { } woodcutter) woodcutter._animator.Set(LumberjackMoves.Rejoices, false);
    }
}
