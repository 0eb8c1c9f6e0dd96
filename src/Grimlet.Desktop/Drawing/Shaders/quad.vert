layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;

// Filled from QuadPainter.Uniforms, in its order.
uniform vec4 data[5];
#define toClip mat4(data[0], data[1], data[2], data[3])
#define lift data[4].xyz

out vec2 texel;
out vec4 premultiplied;

void main()
{
    texel = uv;
    premultiplied = vec4(color.rgb * color.a, color.a);

    // The quad stays where it is on screen, but takes the depth of a point nearer to the camera.
    vec4 lifted = toClip * vec4(position + lift, 1.0);
    gl_Position = toClip * vec4(position, 1.0);
    if (lifted.w > 0.0)
        gl_Position.z = lifted.z / lifted.w * gl_Position.w;
}
