/*
 * Makes each name from SideBySide one test case, which awaits that run and shows its output on
 * failure.
 */
namespace Quandrel.Playtest.Tests;

using Xunit;

public sealed class PlaythroughTests(SideBySide plays) : IClassFixture<SideBySide>
{
    public static TheoryData<string> Names => [.. SideBySide.Names];

    [Theory, MemberData(nameof(Names))]
    public async Task The_game_can_be_played(string name)
    {
        var (code, said) = await plays[name];
        Assert.True(code == 0, said);
    }
}
