// All lighting happens here, once a vertex: pixels are what a software driver is slowest at.
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normalAndUnlit;
layout(location = 2) in vec4 color;
layout(location = 3) in float bone;

// Filled from MeshPainter.Uniforms, in its order.
uniform vec4 data[13];
#define toClip mat4(data[0], data[1], data[2], data[3])
#define toWorld mat3(data[4].xyz, data[5].xyz, data[6].xyz)
#define toSun data[7].xyz
#define grey data[7].w
#define sun data[8].rgb
#define ambient data[9].rgb
#define hazePlane data[10]
#define tint data[11]
#define flash data[12]

#ifdef SKINNED
// The three columns of each bone's matrix.
uniform vec4 bones[3 * MAX_BONES];
#endif

out vec4 shadeAndHaze;
flat out float opacity;

void main()
{
    vec4 point = vec4(position, 1.0);
    vec3 normal = normalAndUnlit.xyz;
#ifdef SKINNED
    int first = int(bone) * 3;
    vec4 x = bones[first], y = bones[first + 1], z = bones[first + 2];
    point = vec4(dot(x, point), dot(y, point), dot(z, point), 1.0);
    normal = vec3(dot(x.xyz, normal), dot(y.xyz, normal), dot(z.xyz, normal));
#endif
    normal = toWorld * normal;
    float facing = max(0.0, dot(normal, toSun)) * inversesqrt(max(dot(normal, normal), 1e-20));
    vec3 shade = min(color.rgb * tint.rgb * mix(ambient + sun * facing, vec3(1.0), normalAndUnlit.w), 1.0);
    shade = mix(shade, flash.rgb, flash.a);
    shade = mix(shade, vec3(dot(shade, vec3(0.3, 0.59, 0.11))), grey);

    shadeAndHaze = vec4(shade, dot(hazePlane, point));
    opacity = color.a * tint.a;
    gl_Position = toClip * point;
}
