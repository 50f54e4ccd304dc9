// What every program knows of the camera and its scene. Colours are multiplied by alpha before they leave a program.
layout(std140) uniform Frame {
    mat4 toCamera;          // from the world
    mat4 toPicture;         // from the world
    vec4 eye;               // where the camera stands
    vec4 pixels;            // width and height of the picture, then one divided by them
    vec4 lightWay;          // where the key light shines to
    vec4 lightColor;
    vec4 fogColor;          // a = how thick it may become; 0 = none
    vec4 fogReach;          // x = depth where it begins, y = one divided by the way until it is full
};

// The main texture, for programs that do not name it themselves, too.
uniform sampler2D _MainTex;
uniform vec4 _MainTexPlace;
uniform vec4 _ClipRect;     // left, bottom, right, top in the world for _CLIP_ON; left beyond right = not clipped

// A colour as a texture holds it.
vec4 multiplied(vec4 color) { return vec4(color.rgb * color.a, color.a); }

#ifdef PICTURE_ARRAY
// All pictures of the interface: layers of 2,048 pixels, four on each other and the next four beside them.
uniform sampler2D pictures;
vec2 inPictures(vec2 at, float layer) { return (at + vec2(floor(layer / 4), mod(layer, 4))) * 2048 / textureSize(pictures, 0); }
#endif
