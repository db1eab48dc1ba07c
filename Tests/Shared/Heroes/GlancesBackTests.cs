namespace Quandrel.Tests.Shared.Heroes;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class GlancesBackTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject hero = new("Hero") { new GlancesBack(), Figure.Create(Outfit.Player).Animated() };

    public GlancesBackTests()
    {
        Scenes.Active.Add(new SceneObject("Camera", new Vector3(0, 8, -10), new(38, 0, 0)) { new OutputCamera() });
        Scenes.Active.Add(hero);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void He_looks_at_us_at_first_when_he_rests_and_at_a_success_but_ahead_while_he_walks()
    {
        Assert.True(LooksAtUs(60), "at first");
        Assert.False(LooksAtUs(120, walks: true));
        Assert.True(LooksAtUs(170), "after two seconds of rest");
        Assert.False(LooksAtUs(60, walks: true));
        GlancesBack.Now();
        Assert.True(LooksAtUs(50, walks: true), "at a success");
        Assert.False(LooksAtUs(150, walks: true));
        Assert.True(hero.FindDeep("Neck")!.Transform.Forward.Z > .97f, "his head is not quite back");
        Assert.True(LooksAtUs(90, walks: true), "on a long way");
    }

    /// <summary>Who strikes looks at his aim, also on the spot.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void He_turns_round_to_us_while_he_has_nothing_to_do(bool strikes, bool comesRound)
    {
        world.Step(2);
        hero.GetInChildren<Animator>()!.Set("harvesting", strikes);
        LooksAtUs(90);
        var chest = hero.FindDeep("Hips")!.Transform;
        Assert.Equal(comesRound, chest.Forward.Z < -.7f);
        LooksAtUs(40, walks: true);
        Assert.True(chest.Forward.Z > .9f, "he walks backwards");
    }

    private bool LooksAtUs(int frames, bool walks = false)
    {
        for (int i = 0; i < frames; i++)
        {
            if (walks) hero.Transform.Position += new Vector3(0, 0, .05f);
            world.Step();
        }

        return hero.FindDeep("Neck")!.Transform.Forward.Z < -.5f;
    }
}
