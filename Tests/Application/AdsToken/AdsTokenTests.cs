/*
 * Walks one token type through its life against the real services: refused when empty, added up to
 * a limit, held back until the player has progressed, and spent. The steps share one save state,
 * so each relies on the counts left by those before it.
 */
namespace Quandrel.Tests.Application.AdsToken;

using Quandrel.Application.AdsToken;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Application.SaveState;
using Xunit;

public sealed class AdsTokenTests : IDisposable
{
    private readonly PlayerServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public void Tokens_are_added_up_to_their_limit_spent_one_by_one_and_offered_late()
    {
        var tokens = services.Get<IAdsTokenController>();
        Assert.False(tokens.TryUseToken("axe"));
        // A limit of 0 leaves no room even for the first token; with a limit of 1 the first fits
        // and the second is refused.
        Assert.False(tokens.TryAddToken("axe", max: 0));
        Assert.True(tokens.TryAddToken("axe", max: 1));
        Assert.False(tokens.TryAddToken("axe", max: 1));
        Assert.Equal((1, 0), (tokens.GetTokenCountFor("axe"), tokens.GetTokenCountFor("bag")));

        // The token is held but counts as 0 here until the second phase of the game hub is marked
        // as seen.
        Assert.Equal(0, tokens.GetTokenCountWithEnoughProgressFor("axe"));
        services.Get<ISaveStateController>().ModifyState(new MarkGameHubSecondPhaseSeenCommand(), SerializationTime.Never);
        Assert.Equal(1, tokens.GetTokenCountWithEnoughProgressFor("axe"));

        Assert.True(tokens.TryUseToken("axe"));
        Assert.False(tokens.TryUseToken("axe"));
    }
}
