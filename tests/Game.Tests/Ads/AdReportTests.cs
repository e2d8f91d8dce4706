/*
 * Checks what becomes of advertising data on its way out: revenue reports for the attribution, the
 * JSON lists of house ads, and event uploads. The tests feed in raw text or objects and read back
 * either the returned JSON or the lines that the game has sent.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Ads;
using Game.Tests.Online;

namespace Game.Tests.Ads;

public class AdReportTests
{
    /// <summary>
    /// Revenue is a thousandth of the price: 1500 gives 1.5 and 1.23 gives 0.00123. Where a floor
    /// is named it goes before the price, so 500 gives 0.5 although the price is 2. The price of -1
    /// is reported with the source None, and a report without a session event as INT.
    /// </summary>
    [Theory]
    [InlineData("td_session_event=Rewarded Tier=Internal Price=1500", "CP 1.5 price 1500", false)]
    [InlineData("td_session_event=Banner price=1.23 clicked=Y", "BAN 0.00123 price 1.23", true)]
    [InlineData("td_session_event=NativeAd price=2 pricefloor=500", "NAT 0.5 floor 500", false)]
    [InlineData("price=-1", "INT 0. None 0", false)]
    public void Revenue_is_written_alike_in_every_language(string entries, string expected, bool isClick)
    {
        using OnlineGame game = AdGame.Start("NoAd").Wait(3); // the attribution starts late
        JsonArray list = [.. entries.Split(' ').Select(entry => new JsonObject { ["key"] = entry.Split('=')[0], ["value"] = entry.Split('=')[1] })];
        CultureInfo before = CultureInfo.CurrentCulture;
        // The invariant culture is read-only, so a clone gets the comma. A number formatted with
        // the current culture would then come out as 1,5.
        var comma = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        (comma.NumberFormat.NumberDecimalSeparator, comma.NumberFormat.NumberGroupSeparator) = (",", ".");

        CultureInfo.CurrentCulture = comma;
        AdGame.Manager.adFacade!.FireLogAdData(new JsonObject { ["eventdata"] = list }.ToJsonString());
        CultureInfo.CurrentCulture = before;

        // Single also fails if the view is reported twice.
        JsonElement view = game.Sent("attribution").Single(line => line.GetProperty("name").ToString() == "af_ad_view").GetProperty("parameters");
        string[] keys = ["af_adrev_ad_type", "af_revenue", "revenue_source", "revenue_advira2"];
        Assert.Equal(expected, string.Join(' ', keys.Select(key => view.GetProperty(key))));
        Assert.Equal(isClick, game.SentNames("attribution").Contains("af_ad_click"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("""{"eventdata":[3]}""")]
    public void A_broken_report_is_refused(string json) => Assert.Null(AdDataEvent.Parse(json));

    [Fact]
    public void A_house_ad_without_a_picture_is_left_out_of_its_list()
    {
        // The quotation mark in the picture's name must survive the JSON, and the second ad has no
        // picture.
        var house = new KDRInternalAdsConfigs { ads = [new("One", new("a\"b.png"), impressionUrl: "seen"), new("Two", null)] };

        JsonElement only = Assert.Single(JsonElement.Parse(house.ToImageAdsJSONString()).GetProperty("ads").EnumerateArray());

        Assert.Equal(["a\"b.png", "", "", "", "", "", "", "seen"], only.EnumerateObject().Select(member => member.Value.GetString()));
        Assert.Equal("", house.ToVideoAdsJSONString());
    }

    [Fact]
    public void Events_are_uploaded_in_batches_once_the_service_has_started()
    {
        using var game = new OnlineGame();
        var control = new ZQESControl();
        int uploads = 0;
        control.eventSentSuccess += (_, _) => uploads++;
        control.EnableAutoUploadEvents(2);
        control.StartSession("Early");
        control.InitZQES("games", "plays", "Spider");

        // The early session left nothing to upload, so this one and the moves below make up the
        // batch of 2. The event refused for its enum value doesn't count.
        control.StartSession("Plays");
        Assert.Throws<ArgumentException>(() => control.AddEvent(new Dictionary<string, object> { ["day"] = DayOfWeek.Monday }, "plays"));
        control.AddEvent(new Dictionary<string, object> { ["moves"] = 3 }, "moves");

        Assert.Equal(1, uploads);
        Assert.Equal(["plays", "moves"], game.Sent("uploads").Select(line => line.GetProperty("table").ToString()));
    }
}
