namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.PlayerCharacter;

/// <summary>
/// As long as its screen is there the woodcutter and the driver of his car cheer over the thickest trunk of the wood, with their saw still in it and
/// the fox on top.
/// </summary>
internal sealed class Rejoicing : Component
{
    private const float Seconds = .4f;

    /// <summary>From the woodcutter to the middle of the trunk, and to who stands on its other side.</summary>
    private static readonly Vector3 Trunk = new(.98f, 0, .1f), Beyond = new(1.96f, 0, 0);

    private static readonly Vector3 OnTrunk = Trunk + new Vector3(0, BigTimber.TrunkHigh, .3f);

    /// <summary>What they have felled lies before them, nearer to us.</summary>
    private static readonly Vector3 Wood = new(.98f, 0, -2.9f);

    private const float LogSize = 1.6f, LogWide = .38f, LogHigh = .32f;

    private readonly List<SceneObject> others = [];
    private SceneObject? company, pile;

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
        var driver = GateParts.CreateDriver();
        driver.Add(new ContactShade { Radius = .45f });
        driver.Transform.LocalPosition = Beyond;
        var wood = Scenes.Find<LevelSetting>() is { } level ? level.Plan.Groves[0].Kind.Wood : Timber.Pine;
        company = new("Company", woodcutter.Transform.Position with { Y = 0 })
        {
            driver, new SceneObject("Trunk", Trunk)
            {
                BigTimber.Trunk.Drawn(wood.Bark, wood.Marks), new ContactShade { Sides = new(1.3f, 2) },
                new SceneObject("Saw", BigTimber.SawPlace) { BigTimber.Saw.Drawn() },
            },
        };
        pile = Pile(wood, woodcutter.Transform.Position with { Y = 0 } + Wood);
        List<SceneObject> news = [.. company.Children, pile];
        foreach (var one in news)
        {
            one.Transform.LocalScale = default;
            one.Transform.TweenScale(1, Seconds).Ease(Ease.OutBack);
        }

        Scenes.Active.Add(company);
        Scenes.Active.Add(pile);
        if (Scenes.Find<Undergrowth>() is { } bushes) bushes.Guests = news;
        if (Scenes.FindObject(GateParts.Onlookers) is { } onlookers) others.Add(onlookers);       // they would stand behind the trunk
        if (Scenes.Find<Caller>() is { } caller) others.Add(caller.Object.Parent!);       // and their friend behind the keys
        foreach (var one in others) one.SetActive(false);
        if (Scenes.Find<Companion>() is { } fox) fox.Pose = OnTrunk;
    }

    protected override void OnDisabled()
    {
        if (Scenes.Find<Undergrowth>() is { } bushes) bushes.Guests = [];
        if (company != null) company.Destroy();
        if (pile != null) pile.Destroy();
        foreach (var one in others)
            if (one != null) one.SetActive(true);
        others.Clear();
        if (Scenes.Find<Companion>() is { } fox) fox.Pose = null;
        if (Scenes.Find<PlayerCharacterBehaviour>() is { } woodcutter) woodcutter._animator.Set(LumberjackMoves.Rejoices, false);
    }

    /// <summary>Four logs with three on top, their rings towards us.</summary>
    private static SceneObject Pile((Rgba Bark, Rgba Marks) wood, Vector3 place)
    {
        var pile = new SceneObject("Pile", place) { new ContactShade { Sides = new(2.4f, 1.9f) } };
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < 4 - row; i++)
            {
                var middle = new Vector3((i - (3 - row) / 2f) * LogWide, LogWide / 2 + row * LogHigh, (i + row) % 2 * .08f);
                pile.Add(new SceneObject("Log", middle, new(0, 90, 0), LogSize) { Timber.Billet.Drawn(wood.Bark, wood.Marks) });
            }

        return pile;
    }
}
