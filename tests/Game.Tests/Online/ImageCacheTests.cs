/*
 * Checks how pictures are downloaded, cached in files and made into textures, against a local
 * server that can be told to misbehave. Serve puts a file on the server and returns its address;
 * Fetch caches it and waits for the answer. Each test has its own server, game and cache, which
 * live in the fields.
 */
using Engine.Drawing.Art;
using Server;

namespace Game.Tests.Online;

public sealed class ImageCacheTests : IDisposable
{
    /// <summary>
    /// The widths differ so that the two files differ in their bytes and cannot be mistaken for
    /// each other.
    /// </summary>
    private static readonly byte[] Picture = new Texture(1, 1).EncodePng(), OtherPicture = new Texture(2, 1).EncodePng();

    private readonly StandInServer server = new();
    private readonly OnlineGame game = new();
    private readonly KDRWebImageCache cache = new("pictures");

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Fact]
    public void All_who_ask_for_a_picture_on_its_way_are_answered_by_one_download()
    {
        string url = Serve("a.png", Picture);
        var calls = new List<string>();
        KDRRESTRequest? request = cache.CacheImage(url, 60, (_, isThere) => calls.Add($"first {isThere}"));
        Assert.Same(request, cache.CacheImage(url, 60, (_, isThere) => calls.Add($"second {isThere}")));
        cache.CacheImageWithSizeLimit(url, Picture.Length, 60, (_, isThere) => calls.Add($"third {isThere}"));
        cache.WaitForAllDownloadsToComplete(() => calls.Add("all"));
        game.WaitUntil(() => calls.Count > 0);

        // Whoever waits for all downloads is called before those who asked for the picture,
        // although it registered last.
        Assert.Equal(["all", "first True", "second True", "third True"], calls);
        // Null means that no request was needed, because the picture is already in the cache.
        Assert.Null(cache.CacheImage(url, 60, null));
        Assert.Single(server.Requests);
    }

    [Fact]
    public void A_cancelled_download_keeps_nobody_waiting()
    {
        // The server does not answer, so the download stays on its way until it is cancelled. The
        // cancelling calls the first waiter, and the second is called at once because nothing is
        // left to wait for.
        server.Fault = Fault.Silent;
        int calls = 0;
        KDRRESTRequest request = cache.CacheImage(Serve("a.png", Picture), 60, null)!;
        cache.WaitForAllDownloadsToComplete(() => calls++);
        Assert.Equal(0, calls);
        request.Cancel();
        cache.WaitForAllDownloadsToComplete(() => calls++);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void No_two_addresses_share_a_file_and_the_next_run_sweeps_what_it_has_not_asked_for()
    {
        // Both addresses have the file name a.png, and the second one's query holds path steps.
        // Neither may lead to a shared file or out of the folder.
        string one = Serve("one/a.png", Picture), other = Serve("other/a.png", OtherPicture) + "?/../../saved";
        Assert.True(Fetch(one, Picture.Length) && Fetch(other, OtherPicture.Length));
        Assert.Equal([Picture, OtherPicture], [game.Files.Read(cache.GetFilepathForUrl(one)), game.Files.Read(cache.GetFilepathForUrl(other))]);

        var saved = new KDRDictionaryStorage();
        cache.SaveMyData(saved);
        var next = new KDRWebImageCache("pictures");
        next.LoadMyData(saved);
        // Asking marks the picture as used in this run. The other one was loaded from the saved
        // data but not asked for, so the sweep deletes it.
        Assert.Null(next.CacheImage(other, 60, null));
        next.DeleteUnusedImages();

        Assert.Equal([next.GetFilepathForUrl(other)], game.Files.List("pictures"));
        Assert.False(next.IsImageCached(one));
    }

    [Theory]
    [InlineData(Fault.None, 0, true)]
    [InlineData(Fault.None, 1, false)]
    [InlineData(Fault.Flood, 0, false)]
    [InlineData(Fault.BreakOff, 0, false)]
    [InlineData(Fault.Status500, 0, false)]
    [InlineData(Fault.Garbage, 0, false)]
    public void A_picture_is_kept_whole_and_within_the_limit_or_not_at_all(Fault fault, int bytesOverLimit, bool isKept)
    {
        string url = Serve("a.png", Picture);
        server.Requested += request => server.Fault = request.Method == "GET" ? fault : Fault.None; // the size it tells is the true one

        // One byte over the limit means a limit one byte below the picture's length; at 0 the
        // picture just fits.
        Assert.Equal(isKept, Fetch(url, Picture.Length - bytesOverLimit));
        // After a failure not even the folder exists, so no partial file is left behind.
        Assert.Equal((isKept, isKept), (cache.IsImageCached(url), game.Files.Exists("pictures")));
    }

    [Fact]
    public void A_picture_becomes_a_texture_under_its_name()
    {
        byte[] picture = new Texture(3, 2).EncodePng();
        game.Files.Write("own/sunset.png", picture);
        // Both kinds of address must give the name without its ending, and unequal sides would
        // reveal swapped dimensions.
        Assert.All([Serve("sunset.png", picture), "file://own/sunset.png"], url =>
        {
            Texture? texture = game.Await<Texture?>(answer => KDRGameManagerBase.DownloadImage(url, (made, _) => answer(made), nonReadable: false));
            Assert.Equal(("sunset", 3, 2), (texture!.Name, texture.Width, texture.Height));
        });
    }

    [Theory]
    [InlineData(4096, 2049)]
    [InlineData(8193, 1)]
    public void A_small_file_whose_picture_no_place_can_show_is_refused(int width, int height)
    {
        string url = Serve("a.png", PictureFile.ToPng(width, height, new byte[width * height * 4]));
        // The limit of 1,048,576 bytes is not what refuses these files: pixels that are all alike
        // pack into very little. The picture's dimensions decide.
        Assert.False(Fetch(url, 1 << 20));
        Assert.Null(game.Await<Texture?>(answer => KDRNetworkingManager.DownloadImageUrlToTexture(url, false, answer)));
    }

    /// <summary>
    /// Blocks until the cache has answered; false means that the picture is not there.
    /// </summary>
    private bool Fetch(string url, long limit) => game.Await<bool>(answer => cache.CacheImageWithSizeLimit(url, limit, 60, (_, isThere) => answer(isThere)));

    private string Serve(string name, byte[] file)
    {
        server.Find<FileService>().Files[name] = file;
        return $"{server.Address}/files/{name}";
    }
}
