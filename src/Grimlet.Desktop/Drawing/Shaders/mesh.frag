in vec4 shadeAndHaze;
flat in float opacity;

uniform vec4 haze;

out vec4 pixel;

void main()
{
    vec3 shade = mix(shadeAndHaze.rgb, haze.rgb, clamp(shadeAndHaze.a, 0.0, 1.0) * haze.a);
    pixel = vec4(shade * opacity, opacity);
}
