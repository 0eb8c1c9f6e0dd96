using System.IO.Compression;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Grimlet.Server;

/// <summary>Reads requests and writes replies. Whatever cannot be read ends the request with an error reply.</summary>
internal static class Wire
{
    /// <summary>For replies and for what is stored. None of it ends up in a web page, so no text has to grow by escapes.</summary>
    public static readonly JsonSerializerOptions Json =
        new(JsonSerializerDefaults.Web) { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static readonly JsonSerializerOptions s_requests = new(JsonSerializerDefaults.Web)
    {
        AllowDuplicateProperties = false,
        MaxDepth = Limits.Depth,
    };

    public static BadHttpRequestException Malformed(string what) => new(what);

    public static async Task<T> ReadBody<T>(HttpRequest request)
    {
        try
        {
            using var reader = new StreamReader(request.Body);
            return Parse<T>(await reader.ReadToEndAsync());
        }
        catch (IOException error) when (error is not BadHttpRequestException)
        {
            throw Malformed("The body cannot be read.");
        }
    }

    public static T Parse<T>(string? text)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(text ?? "", s_requests) ?? throw Malformed("The record is missing.");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            throw Malformed("The record cannot be read.");
        }
    }

    /// <summary>Writes free-form JSON from a request out again; only now does a text that is no valid Unicode show.</summary>
    public static string Rewrite(JsonNode json)
    {
        try
        {
            string text = json.ToJsonString(Json);
            return Encoding.UTF8.GetByteCount(text) <= Limits.SaveBytes ? text : throw Malformed("The record is too large.");
        }
        catch (InvalidOperationException)
        {
            throw Malformed("The record holds a broken text.");
        }
    }

    /// <summary>The text inside base64 of a gzip stream.</summary>
    public static string Unpack(string? content)
    {
        try
        {
            using var gzip = new GZipStream(new MemoryStream(Convert.FromBase64String(content ?? "")), CompressionMode.Decompress);
            using var unpacked = new MemoryStream();
            byte[] buffer = new byte[16 << 10];
            while (gzip.Read(buffer) is > 0 and var count)
            {
                if (unpacked.Length + count > Limits.SaveBytes)
                    throw Malformed("The content is too large.");
                unpacked.Write(buffer, 0, count);
            }
            return Encoding.UTF8.GetString(unpacked.ToArray());
        }
        catch (Exception error) when (error is FormatException or InvalidDataException)
        {
            throw Malformed("The content cannot be unpacked.");
        }
    }

    public static IResult Answer(Reply reply) => Results.Json(reply, Json);

    /// <summary>Answers in gzip when the caller accepts that.</summary>
    public static IResult AnswerPacked(HttpRequest request, Reply reply)
    {
        if (!request.Headers.AcceptEncoding.ToString().Contains("gzip", StringComparison.OrdinalIgnoreCase))
            return Answer(reply);
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
        {
            JsonSerializer.Serialize(gzip, reply, Json);
        }
        request.HttpContext.Response.Headers.ContentEncoding = "gzip";
        return Results.Bytes(packed.ToArray(), "application/json");
    }
}
