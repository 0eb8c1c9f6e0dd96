in vec2 texel;
in vec4 premultiplied;

uniform sampler2D bitmap;

out vec4 pixel;

void main()
{
    pixel = premultiplied;
#ifdef TEXTURED
    pixel *= texture(bitmap, texel);
#endif
#ifdef MASKED
    pixel *= texture(bitmap, texel).r;
#endif
#ifdef GREY
    pixel.rgb = vec3(dot(pixel.rgb, vec3(0.3, 0.59, 0.11)));
#endif
}
