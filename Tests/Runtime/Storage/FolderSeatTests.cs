/*
 * Checks that FolderSeat.Take gives a folder to one holder at a time: null while it is held, and a
 * new seat once the holder is disposed.
 */
namespace Quandrel.Tests.Runtime.Storage;

using Quandrel.Runtime;
using Xunit;

public sealed class FolderSeatTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("seat");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void A_folder_has_one_seat_which_is_free_again_after_its_owner()
    {
        string own = Path.Combine(folder.FullName, "own"), other = Path.Combine(folder.FullName, "other");
        using (var first = FolderSeat.Take(own))
        {
            Assert.NotNull(first);
            // Neither folder was created beforehand, so Take also has to cope with a missing one.
            Assert.Null(FolderSeat.Take(own));
            using var elsewhere = FolderSeat.Take(other);
            Assert.NotNull(elsewhere);
        }

        using var second = FolderSeat.Take(own);
        Assert.NotNull(second);
    }

    [Fact]
    public void Where_no_file_can_be_made_nobody_is_kept_out()
    {
        string path = Path.Combine(folder.FullName, "a file");
        File.WriteAllText(path, "");
        // The path is a file, so no folder can be made there; both calls still get a seat.
        for (int i = 0; i < 2; i++) Assert.NotNull(FolderSeat.Take(path));
    }
}
