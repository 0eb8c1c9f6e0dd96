/*
 * Logs a device in and keeps the id and token of the reply, which Post then sends as headers with
 * each later request. The other calls build a body and go through Post, and Read parses the
 * answer. Being a record, a player can be copied with one value changed, which is how the tests
 * make impostors.
 */
using System.IO.Compression;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Grimlet.Server.Tests;

/// <summary>Speaks to the server as the game does.</summary>
public sealed record Player(TestServer Server, long Id, string Token, string Device)
{
    public const string GameApi = "vj/api";
    public const string BoardApi = "vj-leaderboard/api";

    public static async Task<Player> LogIn(TestServer server, string device)
    {
        var request = new HttpRequestMessage(HttpMethod.Get, server.Address("usercenter/login")) { Headers = { { "device", device } } };
        var reply = await Read(await server.Send(request));
        Assert.Equal("ok", (string?)reply["status"]);
        return new Player(server, (long)reply["id"]!, (string)reply["token"]!, device);
    }

    /// <summary>
    /// The content is itself a string, so JSON inside it is escaped once more.
    /// </summary>
    public static string Envelope(int key, string content) => JsonSerializer.Serialize(new { key, content });

    public static string Pack(string text)
    {
        using var packed = new MemoryStream();
        // The inner block closes the gzip stream before the bytes are taken, because its last data
        // and trailer are written only then.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
        {
            gzip.Write(Encoding.UTF8.GetBytes(text));
        }
        return Convert.ToBase64String(packed.ToArray());
    }

    /// <summary>
    /// With Expect, the client waits for a go-ahead before it sends the body, so a refusal can
    /// arrive first.
    /// </summary>
    public async Task<JsonNode> Post(string path, string body) => await Read(await Server.Send(
        new HttpRequestMessage(HttpMethod.Post, Server.Address(path))
        {
            Headers = { { "userid", $"{Id}" }, { "token", Token }, { "device", Device }, { "Expect", "100-continue" } },
            Content = new StringContent(body),
        }));

    /// <summary>
    /// Without an accountId the save names the player's own account; the headers carry his Id in
    /// either case.
    /// </summary>
    public Task<JsonNode> Upload(long index, string note, long? accountId = null) => Post(
        GameApi,
        Envelope(2002, Pack(JsonSerializer.Serialize(new { accountId = accountId ?? Id, other = new { token = Token, index, note } }))));

    /// <summary>The note of the save that the server keeps, found by offering the oldest possible one.</summary>
    public async Task<string?> KeptNote() => (string?)(await Upload(0, "nothing"))["data"]!["other"]!["note"];

    public async Task<JsonNode> OnlyMail() => Assert.Single((await Post("mail/userMail/getAllUserMailDetail", "{}"))["data"]!.AsArray())!;

    public Task<JsonNode> Collect(string mailIds) => Post("mail/userMail/getMailReward", JsonSerializer.Serialize(new { mailIds }));

    public async Task<JsonNode> Submit(int key, long score, string name) =>
        (await Post(BoardApi, Envelope(key, JsonSerializer.Serialize(new { score, name, leaderboardId = 11 }))))["data"]!;

    /// <summary>
    /// The status is not looked at, so refusals are read like other replies, but a body that is not
    /// JSON throws.
    /// </summary>
    private static async Task<JsonNode> Read(HttpResponseMessage response) => JsonNode.Parse(await response.Content.ReadAsStringAsync())!;
}
