/*
 * Build starts at the outermost Place, and AddModel defines a model's colours before its parts are
 * added. AddOne works out a part's bone and transform, then either adds geometry, a socket, a
 * solid or a glow, or goes down again through AddParts for a group and AddUsed for another model.
 * Each level gets its own Place, while the dice and the collected lists are shared by the whole
 * walk. A builder serves one Build, as a second would append to the same lists.
 */
namespace Grimlet.Engine;

/// <summary>Walks a model's parts, and those of the models it uses, and gathers them into one mesh in game space.</summary>
internal sealed partial class ModelBuilder(ModelSource model, Rig? rig, ContentLibrary content, Func<string, ModelSource?> findModel)
{
    /// <summary>
    /// The outermost model has depth 0, so uses may nest twelve deep and the thirteenth throws,
    /// which ends a model that uses itself.
    /// </summary>
    private const int DeepestUse = 12;

    /// <summary>
    /// The seed is worked out from the letters because string.GetHashCode differs between runs,
    /// which would reshape the model each time. "ab" gives (17 * 31 + 97) * 31 + 98 = 19442; longer
    /// names may wrap round.
    /// </summary>
    private readonly Random _dice = new(model.Name.Aggregate(17, (seed, letter) => unchecked(seed * 31 + letter)));
    private readonly List<MeshVertex> _vertices = [];
    private readonly Dictionary<string, ModelSocket> _sockets = [];
    private readonly List<ModelSolid> _solids = [];
    private readonly List<ModelGlow> _glows = [];

    public Model Build()
    {
        // A negative index becomes bone 0; cast to a byte in AddTriangles, -1 would turn into 255.
        int bone = rig == null ? 0 : Math.Max(0, rig.Skeleton.IndexOf("body"));
        AddModel(model, new Place(Matrix4x4.Identity, new Palette(content.Theme, _dice), bone, KeepsBone: rig == null));
        return new Model(model.Name, new Mesh([.. _vertices]), rig)
        {
            Sockets = _sockets,
            Solids = _solids,
            Glows = _glows,
            Mood = model.Last("mood")?.As<Mood>(content),
            InOnePiece = model.Last("inOnePiece")?.AsBool() ?? false,
            PlayArea = model.Last("bounds") is { } bounds ? Numbers.Read(bounds, text => Numbers.Pair(text)) : null,
        };
    }

    private void AddModel(ModelSource source, Place place)
    {
        // Define keeps the first pigment for a name, so colours handed over by a use line win over
        // the model's own. Each colour is defined before the next is read, so it can refer to
        // those above it but not to those below.
        foreach (var (name, value) in source.Colors)
            place.Palette.Define(name, Numbers.Read(value, place.Palette.Read));
        AddParts(source.Parts, place.Inside(Matrix4x4.CreateScale(source.Scale)) with { FirstVertex = _vertices.Count });
    }

    private void AddParts(IReadOnlyList<PartLine> parts, Place place)
    {
        foreach (var part in parts)
        {
            // The number and colour readers throw without knowing which line they read; here the
            // message gets the part's source.
            try
            {
                AddCopies(part, place, part.Options.Count - 1);
            }
            catch (FormatException problem)
            {
                throw part.Source.Error(problem.Message);
            }
        }
    }

    private void AddOne(PartLine part, Place parent)
    {
        // The roll is at least 0 and below 1, so a chance of 1 keeps every part and 0 drops every
        // one. A dropped group takes its children with it.
        if (part.Option("chance") is { } chance && _dice.NextSingle() >= Number(chance))
            return;

        // Set before the new place is made, so the children of a group inherit its bone unless
        // they name their own.
        parent = OnBone(part, parent);
        var turn = AuthorSpace.Turn(Numbers.Turn(part.Option("turn") ?? "0", _dice));
        if (part.Has("up"))
            turn *= AuthorSpace.Turn(new Vector3(-90, 0, 0));

        // Read once and passed on, because a second reading would roll any range again and give
        // another point.
        var at = Point(part.At);
        // Vectors multiply from the left, so size comes first, then turn, then move. With size 2
        // at 1,0,0 and no turn, the corner 1,0,0 ends at 3,0,0: the part's own size does not
        // stretch its position.
        var place = parent.Inside(
            Matrix4x4.CreateScale(Numbers.Size(part.Option("size") ?? "1", _dice))
            * Matrix4x4.CreateFromQuaternion(turn)
            * Matrix4x4.CreateTranslation(at));

        switch (part.Shape)
        {
            case "group":
                AddParts(part.Children, place);
                break;
            case "use":
                AddUsed(part, place);
                break;
            case "socket":
                AddSocket(part.Values[0], place);
                break;
            case "solid" or "clear":
                AddSolid(part, place);
                break;
            case "glow":
                AddGlow(part, place);
                break;
            case "floor" or "stripe" or "blot" or "crack":
                AddPaint(part, place, at);
                break;
            default:
                // Read once per part, so a choice such as a|b gives all its faces the same colour.
                var pigment = place.Palette.Read(part.Values[^1]);
                FacesOf(part, at).ForEach(face => AddFace(face, pigment, place));
                break;
        }
    }

    private Place OnBone(PartLine part, Place place)
    {
        // KeepsBone is also set when there is no rig, which is what allows the rig to be used
        // below without a null check.
        if (part.Bone == null || place.KeepsBone)
            return place;

        int bone = rig!.Skeleton.Require(place.IsMirrored ? AuthorSpace.OtherSide(part.Bone) : part.Bone);
        return place with { Bone = bone };
    }

    private void AddUsed(PartLine part, Place place)
    {
        string[] choices = part.Values[0].Split('|');
        string name = choices[_dice.Next(choices.Length)];
        var used = findModel(name) ?? throw new FormatException($"there is no model '{name}'");
        if (place.Depth >= DeepestUse)
            throw new FormatException($"'{name}' uses itself");

        // The used model gets a fresh palette and does not see this model's colour names. The
        // value on the use line is read with this model's palette, then stored under the used
        // model's name for it.
        var palette = new Palette(content.Theme, _dice);
        foreach (var (color, value) in part.Colors)
        {
            // With a choice of models, a colour need not suit every one of them.
            if (choices.Length == 1 && !used.Colors.ContainsKey(color))
                throw new FormatException($"'{name}' has no colour '{color}'; it has {string.Join(", ", used.Colors.Keys)}");
            palette.Define(color, place.Palette.Read(value));
        }

        // A figure with a rig of its own rides along as one piece: its bones are not ours.
        AddModel(used, place with { Palette = palette, Depth = place.Depth + 1, KeepsBone = place.KeepsBone || used.Last("rig") != null });
    }

    private void AddSocket(string name, Place place)
    {
        var forward = Vector3.TransformNormal(Vector3.UnitZ, place.Transform);
        var up = Vector3.TransformNormal(Vector3.UnitY, place.Transform);
        // CreateWorld points its -z along the given forward, hence the minus. It also normalizes
        // and rebuilds the side axis, so a scaled or mirrored place still yields the pure rotation
        // that the quaternion needs.
        var turn = Quaternion.CreateFromRotationMatrix(Matrix4x4.CreateWorld(Vector3.Zero, -forward, up));
        // A later socket of the same name replaces the earlier one, also across used models.
        _sockets[place.IsMirrored ? AuthorSpace.OtherSide(name) : name] =
            new ModelSocket(place.Bone, AuthorSpace.ToGame(place.Transform.Translation), AuthorSpace.ToGame(turn));
    }

    private void AddGlow(PartLine part, Place place)
    {
        var color = place.Palette.Read(part.Values[2]).Color with { A = Number(part.Option("strength") ?? ".5") };
        _glows.Add(new ModelGlow(AuthorSpace.ToGame(place.Transform.Translation), Number(part.Values[1]) * place.Scale, color));
    }

    private void AddFace(Vector3[] corners, Pigment pigment, Place place)
    {
        var placed = Array.ConvertAll(corners, corner => AuthorSpace.ToGame(Vector3.Transform(corner, place.Transform)));

        // Going to game space is itself a reflection, so it is the unmirrored faces that have to be turned over.
        if (place.Transform.GetDeterminant() > 0)
            Array.Reverse(placed);
        AddTriangles(placed, pigment, place.Bone);
    }

    private void AddTriangles(Vector3[] corners, Pigment pigment, int bone)
    {
        var area = Polygons.Area(corners);
        // Slivers go first, as they have no direction to normalize: a square of .0001 a side has a
        // squared length of 4e-16. Then go faces whose normal points too far along _seenAlong.
        if (area.LengthSquared() < 1e-14f || Vector3.Dot(Vector3.Normalize(area), _seenAlong) > TurnedAway)
            return;

        // All corners share the face's normal, which gives flat shading, so vertices are not
        // shared between faces.
        var vertex = new MeshVertex(default, Vector3.Normalize(area), pigment.Color, (byte)bone, pigment.Unlit);
        foreach (var (a, b, c) in Polygons.Triangulate(corners))
            _vertices.AddRange(vertex with { Position = a }, vertex with { Position = b }, vertex with { Position = c });
    }

    /// <summary>
    /// Each call rolls a range afresh, so a value needed twice must be kept, not read twice.
    /// </summary>
    private float Number(string text) => Numbers.One(text, _dice);

    private Vector2 Pair(string text) => Numbers.Pair(text, _dice);

    private Vector3 Point(string text) => Numbers.Point(text, _dice);

    /// <summary>Where in the model a part is being added, and with which colours and bone.</summary>
    private readonly record struct Place(
        Matrix4x4 Transform, Palette Palette, int Bone, bool KeepsBone, bool IsMirrored = false, int Depth = 0)
    {
        /// <summary>Where in the mesh the model that the part belongs to begins.</summary>
        public int FirstVertex { get; init; }

        /// <summary>
        /// Measured along the local x axis alone, so a size of 2,1,1 counts as 2.
        /// </summary>
        public float Scale => Transform.X.AsVector3().Length();

        /// <summary>
        /// The local matrix acts before the outer one. IsMirrored is carried over unchanged, so
        /// whoever passes a reflection must set it too.
        /// </summary>
        public Place Inside(Matrix4x4 local) => this with { Transform = local * Transform };

        public Vector2 OnGround(Vector3 local) => AuthorSpace.ToGround(Vector3.Transform(local, Transform));
    }
}
